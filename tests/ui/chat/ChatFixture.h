// The base of tests of the chat: what the player hears, and the window in which he writes.
#pragma once

#include "ui/ScreenTest.h"

#include "engine/draw/RichText.h"
#include "engine/ui/Dropdown.h"
#include "engine/ui/InputField.h"
#include "protocol/EnumNames.h"
#include "protocol/PackedDetails.h"
#include "protocol/Social.h"
#include "ui/chat/Data_Chat.h"
#include "ui/chat/UICon_Chat.h"
#include "world/SpeechBubble.h"

class ChatFixture : public ScreenTest {
protected:
    using Channel = enum_ChatType;
    static constexpr uint32_t OwnUnique = 70;
    void SetUp() override {
        ScreenTest::SetUp();
        UICon_Chat::SetCurSetting_From_Prefabs(); // the filter is static, so an earlier test may have left another one
        me->unique = OwnUnique;
        me->myType = CharacterType::PC;
        me->speechBubble = Templates::Make<SpeechBubble>("SpeechBubble", canvas);
        Game()._FieldObjectManage->liveFieldDic.Set(OwnUnique, me);
    }
    // The player hears a line. It comes from his own character, whose name it bears in the normal channel, whatever
    // `name` is. The bits are those of ChatDetail.
    void Hear(Channel channel, const std::string& name, const std::string& text, uint32_t bits = 0) {
        SP_Chat packet;
        packet.uDetail = static_cast<uint32_t>(channel) | bits;
        packet.uFieldUnique = OwnUnique;
        packet.Name = name;
        packet.Msg = text;
        Arrives(packet);
        App::RunFrames(4);
    }
    // All stored lines, the oldest first: "Channel name: text".
    std::string Lines() const {
        std::string lines;
        for (int key : manager->List_ChatView) {
            const Data_Chat& line = *manager->dic_ChatData[key];
            lines += fmt::format("{} {}: {}|", EnumName(line.iType), line.strName, Plain(line.strChat));
        }
        return lines;
    }
    static std::string Plain(const std::string& markup) { return RichText::Parse(markup).Plain; }
    UICon_Chat& Open() {
        manager->UIOpen(enum_UICon::UICon_Chat);
        App::RunFrames(5);
        return *manager->Find<UICon_Chat>(enum_UICon::UICon_Chat);
    }
    // Chooses in the list beside the input field who hears what is written next.
    static void WriteIn(UICon_Chat& chat, Channel channel) {
        chat.DropDown_ChatType->SetValue(UICon_Chat::enum_ChatType_To_DropDown_SendChatType(channel));
    }
    static void Say(UICon_Chat& chat, const std::string& text) {
        chat.Chatting_InputField->SetText(text);
        chat.SendChat();
    }
};
