#include "base/net/SocketPacket.h"

#include <gtest/gtest.h>

#include "base/Base.h"

TEST(SocketPacket, ReadsEveryFrame) {
    struct Case {
        const char* frame;
        SocketPacket::Kind kind;
        long long id;
        const char* name;
        const char* arguments;
        const char* text;
    } cases[] = {
        {R"(0{"sid":"a"})", SocketPacket::Open, -1, "", "", ""},
        {"2", SocketPacket::Ping, -1, "", "", ""},
        {R"(40{"sid":"a"})", SocketPacket::Connect, -1, "", "", ""},
        {"41", SocketPacket::Disconnect, -1, "", "", ""},
        {R"(44{"message":"no"})", SocketPacket::Refused, -1, "", "", ""},
        {R"(42["Loading",{"percent":5}])", SocketPacket::Event, -1, "Loading", R"({"percent":5})", R"({"percent":5})"},
        {R"(42["a","x \"]\" \u00e9"])", SocketPacket::Event, -1, "a", R"("x \"]\" \u00e9")", "x \"]\" é"},
        {R"(42["a"])", SocketPacket::Event, -1, "a", "", ""},
        {R"(4212[ "a \" b" , 1,2 ])", SocketPacket::Event, 12, "a \" b", "1,2", "1,2"},
        {R"(42/,["root",1])", SocketPacket::Event, -1, "root", "1", "1"},
        {R"(42/admin,["a",1])", SocketPacket::Nothing, -1, "", "", ""},
        {R"(437["ok"])", SocketPacket::Answer, 7, "", R"("ok")", "ok"},
    };
    for (auto& [frame, kind, id, name, arguments, text] : cases) {
        SocketPacket packet = SocketPacket::Read(frame);
        EXPECT_EQ(packet.kind, kind) << frame;
        EXPECT_EQ(packet.id, id) << frame;
        EXPECT_EQ(packet.name, name) << frame;
        EXPECT_EQ(packet.arguments, arguments) << frame;
        EXPECT_EQ(packet.ArgumentText(), text) << frame;
    }
}

TEST(SocketPacket, RefusesBrokenFrames) {
    for (const char* frame : {"", "9", "4", "47", "42", "42{}", "42[]", R"(42["a)", R"(42["a" 1])", "42[1]", "43[1]",
                              R"(451-["a",{"_placeholder":true,"num":0}])", R"(4299999999999999999999["a"])"}) {
        EXPECT_THROW(SocketPacket::Read(frame), Error) << frame;
    }
}

TEST(SocketPacket, WritesWhatItReads) {
    EXPECT_EQ(SocketPacket::WithText("say \"hi\"", "{\"a\":\"b\\n\"}").Write(),
              R"(42["say \"hi\"","{\"a\":\"b\\n\"}"])");
    EXPECT_EQ(SocketPacket::WithJson("a", "{\"b\":1}").Write(), R"(42["a",{"b":1}])");
    EXPECT_EQ(SocketPacket::WithJson("a", "").Write(), R"(42["a"])");
}
