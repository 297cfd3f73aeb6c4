using Lumo.Game.Protocol;

namespace Lumo.Game.Tests.Backend;

/// <summary>The bytes are written down by hand, as the backend would write them.</summary>
public class BackendSerializerTests : WorldTest
{
    public static TheoryData<Message, string> Written => new()
    {
        { new GenericMessage(), "08 00" },
        { new GenericMessage { Type = MessageTypes.PING_MSG, Id = 1, Data = [] }, "08 01 12 00 18 01" },
        { new ClMember { Id = "", Score = -1 }, "0A 00 18 FF FF FF FF FF FF FF FF FF 01 20 00" },
        { new ClUserScoresMessage { IdList = { 5, 300 } }, "08 05 08 AC 02" },
        { new Request { DeviceId = "d", VersionNo = 3257, Messages = { new() { Type = MessageTypes.PING_MSG } } }, "12 02 08 01 22 01 64 28 B9 19" },
    };

    [Theory]
    [MemberData(nameof(Written))]
    public void What_differs_from_a_new_message_travels_and_what_is_always_wanted(Message message, string bytes) =>
        Assert.Equal(bytes, BitConverter.ToString(BackendSerializer.Write(message)).Replace('-', ' '));

    [Fact]
    public void Parts_of_a_field_add_up()
    {
        var request = Read<Request>("0A 02 08 07 0A 03 12 01 74 12 05 12 01 01 12 00 12 04 12 02 02 03");
        Assert.Equal((7, "t"), (request.User!.UserId, request.User.Token));
        Assert.Equal([[1], [2, 3]], request.Messages.Select(static message => message.Data));
        Assert.Equal([1, 300, 5], Read<ClUserScoresMessage>("0A 03 01 AC 02 08 05").IdList);
    }

    [Fact]
    public void Fields_of_a_newer_backend_come_back_as_they_came()
    {
        const string Bytes = "08 07 9A 06 01 61 F8 06 05";
        Assert.Equal(Bytes, BitConverter.ToString(BackendSerializer.Write(Read<UserMetaData>(Bytes))).Replace('-', ' '));
    }

    [Theory]
    [InlineData("08 59")] // there is no message 89
    [InlineData("08 FF FF FF FF FF FF FF FF FF 01")]
    [InlineData("08 01 20 0A")] // nor result 10
    [InlineData("12 05 01")]
    public void What_is_no_answer_is_refused(string bytes) => Assert.Throws<DamagedMessageException>(() => Read<GenericMessage>(bytes));

    private static T Read<T>(string bytes)
        where T : Message, new() =>
        BackendSerializer.Read<T>(Convert.FromHexString(bytes.Replace(" ", "")));
}
