namespace Lumo.Engine;

/// <summary>
/// Where something stands, seen from the front: a flat matrix and a depth. Turning about x or y is drawn as
/// what it looks like from there, a narrower or lower thing.
/// </summary>
internal struct Placement
{
    public Matrix3x2 Matrix;
    public float Z;

    public Placement(Vector3 position, Vector3 angles, Vector3 scale)
    {
        Z = position.Z;
        if (angles == Vector3.Zero)
        {
            Matrix = new Matrix3x2(scale.X, 0, 0, scale.Y, position.X, position.Y);
            return;
        }
        var (sinZ, cosZ) = SinCos(angles.Z);
        var right = new Vector2(cosZ, sinZ) * scale.X;
        var up = new Vector2(-sinZ, cosZ) * scale.Y;
        if (angles.X != 0 || angles.Y != 0)
        {
            var (sinX, cosX) = SinCos(angles.X);
            var (sinY, cosY) = SinCos(angles.Y);
            right = new Vector2(cosY * right.X + sinX * sinY * right.Y, cosX * right.Y);
            up = new Vector2(cosY * up.X + sinX * sinY * up.Y, cosX * up.Y);
        }
        Matrix = new Matrix3x2(right.X, right.Y, up.X, up.Y, position.X, position.Y);
    }

    public void Take(Pose pose)
    {
        Matrix = Matrix3x2.CreateScale(pose.Scale) * Matrix;
        Matrix.Translation += pose.Offset;
    }

    public void Below(in Placement parent)
    {
        Matrix *= parent.Matrix;
        Z += parent.Z;
    }

    private static (float Sin, float Cos) SinCos(float degrees) => MathF.SinCos(degrees * (MathF.PI / 180));
}
