// Developers try the chat here: they get useful items, see the settings of the filter, and try the link beside the
// field.
#include "tools/debug/DeveloperTests.h"

#include "game/GameMain.h"
#include "protocol/enums/OperatorOrders.h"
#include "protocol/enums/Social.h"
#include "requests/NetworkMain.h"
#include "ui/chat/UICon_Chat.h"
#include "ui/framework/OpenWindows.h"

namespace {
struct EasyGetItem {
    int itemindex = 0, item_Count = 1;
};
enum Useful : int { SmallPotion = 2001, Potion = 2002, WayHome = 2062, EnhancingStone = 3901 };
constexpr EasyGetItem Lst_easyGetItems[]{{SmallPotion, 50}, {Potion, 50}, {WayHome, 5}, {EnhancingStone, 20}};
} // namespace

// Gives each item of the list so many times as is typed; the server does this for operators only.
static void GetItem(TestPage& page) {
    constexpr int Most = 100;
    const int RepeatTime = std::max(page.Number(0), 1);
    for (int round = 0; round < RepeatTime; ++round)
        for (const EasyGetItem& item : Lst_easyGetItems)
            Game().networkMain->SendGMChat(OperatorOrder::GiveItem, item.itemindex,
                                           std::clamp(item.item_Count, 0, Most), -1, "");
}
static void Test_RequestUserBlockList() {
    Game().networkMain->GetBlockList();
}
static void OnOffHyperRinkObj_Test() {
    const Ref<UICon_Chat> chat = Opened<UICon_Chat>(enum_UICon::UICon_Chat);
    if (!chat) return UIManager::instance->UIOpen(enum_UICon::UICon_Chat);
    static bool Test_IsOn = false;
    Test_IsOn = !Test_IsOn;
    chat->OnOffHyperRinkObj(Test_IsOn ? "[Link]" : "");
}
// Lets the older chat show only four channels, whatever its player has chosen.
static void OptionConfirm() {
    using enum enum_ChatType;
    Game().iChatTypeCheck = {ToInt(Normal), ToInt(Whisper), ToInt(BroadCast), ToInt(Castle)};
}

static const DeveloperTests chat("ChatTests", {{"아이템 받기", GetItem},
                                               {"차단 목록 받기", Test_RequestUserBlockList},
                                               {"링크 시험", OnOffHyperRinkObj_Test},
                                               {"필터를 로그로", UICon_Chat::ShowCurSetting},
                                               {"예전 채팅 네 채널", OptionConfirm}});
