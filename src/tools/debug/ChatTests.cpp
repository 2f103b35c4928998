#include "tools/debug/ChatTests.h"

#include "game/GameMain.h"
#include "protocol/enums/OperatorOrders.h"
#include "protocol/enums/Social.h"
#include "requests/NetworkMain.h"
#include "ui/chat/UICon_Chat.h"
#include "ui/framework/OpenWindows.h"

COMPONENT(ChatTests, Component, FIELDS(RepeatTime),
          ACTIONS(GetItem, Test_RequestUserBlockList, OnOffHyperRinkObj_Test, ShowCurSetting, OptionConfirm))

void ChatTests::GetItem() {
    constexpr int Most = 100;
    for (int round = 0; round < RepeatTime; ++round)
        for (const EasyGetItem& item : Lst_easyGetItems)
            Game().networkMain->SendGMChat(OperatorOrder::GiveItem, item.itemindex,
                                           std::clamp(item.item_Count, 0, Most), -1, "");
}
void ChatTests::Test_RequestUserBlockList() {
    Game().networkMain->GetBlockList();
}
void ChatTests::OnOffHyperRinkObj_Test() {
    const Ref<UICon_Chat> chat = Opened<UICon_Chat>(enum_UICon::UICon_Chat);
    if (!chat) return UIManager::instance->UIOpen(enum_UICon::UICon_Chat);
    chat->OnOffHyperRinkObj(Test_IsOn ? "[Link]" : "");
    Test_IsOn = !Test_IsOn;
}
void ChatTests::ShowCurSetting() {
    UICon_Chat::ShowCurSetting();
}
void ChatTests::OptionConfirm() {
    using enum enum_ChatType;
    Game().iChatTypeCheck = {ToInt(Normal), ToInt(Whisper), ToInt(BroadCast), ToInt(Castle)};
}
