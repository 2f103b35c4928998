// What the player can do with members of the clan from the member list.
#include "engine/TextTools.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/player/PlayData.h"
#include "game/records/ClanRecords.h"
#include "game/texts/PlayerText.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "requests/ClanOrders.h"
#include "ui/clans/AskForWords.h"
#include "ui/clans/Control_AddTool.h"
#include "ui/clans/Control_ClassChange.h"
#include "ui/clans/ListItem_Munpa.h"
#include "ui/clans/MemberListCon.h"
#include "ui/clans/MunpaInfoCon.h"
#include "ui/clans/UICon_Munpa.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/social/InteractUser.h"

using Rank = MunpaMemberClass;

// --- Friendship

void MemberListCon::ClickMemberFriend(uint32_t unique) {
    // A member who has left the list meanwhile, or whose name is empty, gets no question. The
    // function for Yes takes its own copy of the name, so it doesn't need the member's record when
    // the player answers.
    const auto member = Game().dicMunpaMemberData.Get(unique);
    if (!member || member->name.empty()) return;
    UIManager::instance->ConfirmWin_Type1(
        enum_BtnType::TwoBtn,
        OnYes([name = member->name] { StrageClass_InteractUser_Friend(name).ClickRequestFriend(); }),
        {.Content = PlayerText(member->name) + Words("MemberListCon.ClickMemberFriend.473.102"),
         .Title = Words("MemberListCon.ClickMemberFriend.473.133")});
}

// --- Ranks

void MemberListCon::ClassChangeOpen(uint32_t unique) {
    Control_ClassChange->Open(unique);
}
// The first function sends the order, the second runs when the request has ended. If ChangeRank
// refuses, neither the flag nor the rows change.
void MemberListCon::ClassChange(uint32_t unique, MunpaMemberClass changeClass) {
    Requests::Ask(
        *this,
        [&] {
            if (!ClanOrders::ChangeRank(unique, changeClass)) return;
            // Only Master sets the flag; an order for another rank clears it. The rows are redrawn
            // right after, because their buttons depend on it.
            isHandingOver = changeClass == Rank::Master;
            InfinitScroll->RefreshListItem(true);
        },
        [this](RequestEnd how) {
            // Nothing went out, so the flag stays as it was. After any other end it is cleared and
            // the rows are drawn again, whether or not the rank changed.
            if (how == RequestEnd::NotSent) return;
            isHandingOver = false;
            InfinitScroll->RefreshListItem(true);
        });
}

void MemberListCon::ClassChangeResult() {
    UICon_Munpa::Window().MunpaInfoCon->fInfoCheckTime = 0; // the clan may have another master
    SetList();
}

// The question shows the name in place of <USER_NAME>, but Yes keeps only the member's number, so
// the order doesn't depend on the record still being there.
void MemberListCon::MemberExile(uint32_t unique) {
    const auto member = Game().dicMunpaMemberData.Get(unique);
    if (!member) return;
    UIManager::instance->ConfirmWin_Type1(
        enum_BtnType::TwoBtn, OnYes([unique] { ClanOrders::Expel(unique); }),
        {.Content = ReplaceAll(Words("UI.Bangpa.Exile.User.Ask"), "<USER_NAME>", PlayerText(member->name)),
         .Title = Words("UI.Bangpa.Exile.User")});
}
void MemberListCon::ExileResult() {
    SetList();
}

// --- The popup beside a member's row

void MemberListCon::AddToolOpen(ListItem_Munpa& row) {
    // The player's own row opens no popup, nor does a row whose member is no longer in the game's
    // state.
    if (row.Member == Game()._PlayData->CharUnique || !Game().dicMunpaMemberData.Contains(row.Member)) return;
    selection.Choose(row.Member, &row);
    UICon_Munpa::Window().Control_AddTool->Open(row.Member, *row.Object().Rectangle());
}
void MemberListCon::AddToolClose() {
    selection.Clear();
}

// --- The player's message to the other members

void MemberListCon::ClickMsgSet() {
    AskForWords([](const std::string& text) { ClanOrders::SetWord(text); }, Words("UI.Bangpa.Leave.Ask"),
                Words("UI.Bangpa.Leave.Ask.Setting"));
}
void MemberListCon::MsgSetResult() {
    SetList();
}
