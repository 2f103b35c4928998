// What the player can do with members of the clan from the member list.
#include "engine/TextTools.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/player/PlayData.h"
#include "game/records/Clans.h"
#include "game/texts/PlayerText.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "protocol/enums/Network.h"
#include "requests/ClanOrders.h"
#include "requests/NetworkMain.h"
#include "ui/clans/AskForWords.h"
#include "ui/clans/Control_AddTool.h"
#include "ui/clans/Control_ClassChange.h"
#include "ui/clans/ListItem_Munpa.h"
#include "ui/clans/MemberListCon.h"
#include "ui/clans/UICon_Munpa.h"
#include "ui/framework/InfinitScroll.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

using Rank = MunpaMemberClass;

// --- Friendship

void MemberListCon::ClickMemberFriend(uint32_t unique) {
    const auto member = Game().dicMunpaMemberData.Get(unique);
    if (!member || member->name.empty()) return;
    UIManager::instance->ConfirmWin_Type1(
        enum_BtnType::TwoBtn,
        [name = member->name](bool confirm) {
            if (confirm) Game().networkMain->FriendOrAlert(name, ToInt(enum_FriendOrAlert::RequestFriend));
        },
        {.Content = PlayerText(member->name) + Words("MemberListCon.ClickMemberFriend.473.102"),
         .Title = Words("MemberListCon.ClickMemberFriend.473.133")});
}

// --- Ranks

void MemberListCon::ClassChangeOpen(uint32_t unique) {
    Control_ClassChange->Open(unique);
}
void MemberListCon::ClassChange(uint32_t unique, MunpaMemberClass changeClass) {
    Requests::Ask(
        *this,
        [&] {
            if (!ClanOrders::ChangeRank(unique, changeClass)) return;
            ChangeClass = changeClass;
            isHandingOver = changeClass == Rank::Master;
            InfinitScroll->RefreshListItem(true);
        },
        [this](RequestEnd how) {
            if (how == RequestEnd::NotSent) return;
            isHandingOver = false;
            InfinitScroll->RefreshListItem(true);
        });
}

void MemberListCon::ClassChangeResult() {
    GameMain& game = Game();
    if (const auto member = game.dicMunpaMemberData.Get(game.networkMain->MunpaTarget))
        member->mClass = ToInt(ChangeClass);
    if ((ChangeClass == Rank::Master || ChangeClass == Rank::ViceMaster) && ChangeClass == UICon_Munpa::MyClass()) {
        // The player has handed his own rank to that member, and is a plain member now.
        game.munpa_Class = ToInt(Rank::Member);
        UICon_Munpa::Window().MunpaInfoCon->fInfoCheckTime = 0;
        OwnCharacter()->munpaInfo->iClass = ToInt(Rank::Member);
        if (const auto own = game.dicMunpaMemberData.Get(game._PlayData->CharUnique)) own->mClass = ToInt(Rank::Member);
    }
    SetList();
}

void MemberListCon::MemberExile(uint32_t unique) {
    const auto member = Game().dicMunpaMemberData.Get(unique);
    if (!member) return;
    UIManager::instance->ConfirmWin_Type1(
        enum_BtnType::TwoBtn, [unique] { ClanOrders::Expel(unique); },
        {.Content = ReplaceAll(GameMain::GetTranslationFile("UI.Bangpa.Exile.User.Ask"), "<USER_NAME>",
                               PlayerText(member->name)),
         .Title = GameMain::GetTranslationFile("UI.Bangpa.Exile.User")});
}
void MemberListCon::ExileResult() {
    Game().dicMunpaMemberData.Remove(Game().networkMain->MunpaTarget);
    SetList();
}

// --- The popup beside a member's row

void MemberListCon::AddToolOpen(ListItem_Munpa& row) {
    const auto member = Game().dicMunpaMemberData.Get(row.Member);
    if (row.Member == Game()._PlayData->CharUnique || !member || !Control_AddTool::TellsOf(*member)) return;
    selection.Choose(row.Member, &row);
    UICon_Munpa::Window().Control_AddTool->Open(row.Member, *row.Object().Rectangle());
}
void MemberListCon::AddToolClose() {
    selection.Clear();
}

// --- The player's message to the other members

void MemberListCon::ClickMsgSet() {
    AskForWords([](const std::string& text) { ClanOrders::SetWord(text); },
                GameMain::GetTranslationFile("UI.Bangpa.Leave.Ask"),
                GameMain::GetTranslationFile("UI.Bangpa.Leave.Ask.Setting"));
}
void MemberListCon::MsgSetResult() {
    SetList();
}
