/*
 * Lists the talismans that can be joined, prices the chosen ones and joins them kind by kind.
 * After the payment dialog, JoinNext takes the first row with enough chosen, fills a gauge and
 * lets Join send one request for at most as many joinings as there are result cards. The answer
 * goes to JoinResult, which hands the cards JoinNext as the way on, until no row has enough left
 * and Open lists everything anew. The counts in the rows are what carries the remaining work from
 * one round to the next.
 */
#include "ui/older/talismans/TalismanJoining.h"

#include "engine/ClassInfo.h"
#include "engine/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "requests/NetworkMain.h"
#include "tables/growth/OlderCollections.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/RowPool.h"
#include "ui/framework/dialogs/Dialogs.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/framework/looks/Shortage.h"
#include "ui/make/MadeItems.h"
#include "ui/make/Recipes.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/make/UICon_Confirm_ItemMaking.h"

COMPONENT(BuJeogCombineCon, Component,
          FIELDS(ListItem_BuJeogCombine, Text_Chosen, Text_Cost, Text_None, Button_All, Button_Join, Result, Gauge),
          ACTIONS(ClickAll, ClickJoin))

static constexpr int Joined = _TextData_BuJeogInfo::Joined;

static const _TextData_BuJeogInfo& RowOf(const ListItem_BuJeogCombine& row) {
    return *GetTextData_BuJeogInfo().m_dicTextData_BuJeogInfo[row.BIdx];
}

bool BuJeogCombineCon::IsJoining() const {
    // Join clears isBusy once its request has ended, so the cards still on the screen have to
    // count as well.
    return isBusy || IsShown(Result);
}
void BuJeogCombineCon::Open() {
    Result->Close();
    ListTalismans();
}
void BuJeogCombineCon::ListTalismans() {
    List<int> talismans;
    // Cost and Join rely on this filter, because they look up the recipe of a listed row without
    // asking whether it has one.
    for (const auto& [item, row] : GetTextData_BuJeogInfo().m_dicTextData_BuJeogInfo)
        if (row->iBuJeog_Recipe != 0 && Game().CountToSpend(item) > 0) talismans.Add(item);
    ShowRows(ListItem_BuJeogCombine, talismans.Count(),
             [&](int i, ::ListItem_BuJeogCombine& row) { row.Show(talismans[i]); });
    ShowPart(Text_None, talismans.Empty());
    // One kind alone must hold enough, as kinds aren't mixed. If Joined were 5, four each of two
    // kinds wouldn't do.
    const bool hasEnough = std::ranges::any_of(talismans, [](int item) { return Game().CountToSpend(item) >= Joined; });
    SetUsable(Button_All, hasEnough);
    ShowPrice();
}
void BuJeogCombineCon::Choose(::ListItem_BuJeogCombine& row) {
    // If Joined were 5 and the player had 12, presses would give 5, then 10, then 0, because 15 is
    // more than 12.
    const int held = Game().CountToSpend(row.BIdx), chosen = row.CombineCnt + Joined;
    if (held < Joined) return OlderToast("BuJeogCombineCon.Choose.1.1");
    row.Choose(chosen <= held ? chosen : 0);
    ShowPrice();
}
void BuJeogCombineCon::ClickAll() {
    // The whole-number division rounds down to full joinings: 12 held with a Joined of 5 gives 12
    // / 5 * 5 = 10.
    for (const auto& row : ListItem_BuJeogCombine)
        if (IsShown(row)) row->Choose(Game().CountToSpend(row->BIdx) / Joined * Joined);
    ShowPrice();
}
int BuJeogCombineCon::Chosen() const {
    int chosen = 0;
    // Hidden rows may still hold a count from an earlier, longer list, so they are left out.
    for (const auto& row : ListItem_BuJeogCombine)
        if (IsShown(row)) chosen += row->CombineCnt;
    return chosen;
}
int64_t BuJeogCombineCon::Cost() const {
    int64_t cost = 0;
    // PriceOf takes the number of joinings, not of talismans.
    for (const auto& row : ListItem_BuJeogCombine)
        if (IsShown(row) && row->CombineCnt > 0)
            cost += Recipes::Find(RowOf(*row).iBuJeog_Recipe)->Terms().PriceOf(row->CombineCnt / Joined);
    return cost;
}
void BuJeogCombineCon::ShowPrice() {
    const int64_t cost = Cost();
    const int chosen = Chosen();
    Text_Chosen->SetText(chosen < 1
                             ? ""
                             : GameMain::GetTranslationFile("UI.TALISMAN.JOINS", {"<OLD>", "<NEW>"},
                                                            {PiecesInText(chosen), PiecesInText(chosen / Joined)}));
    const bool canPay = PriceLook::ShowPrice(Text_Cost, cost, enum_CostType::Coin);
    // The empty choice is asked about first, so that it brings the hint to choose and not a text
    // about missing coins.
    const std::string whyNot = cost < 1 ? Words("UI.TALISMAN.CHOOSE")
                               : canPay ? ""
                                        : ShortageText(enum_CostType::Coin, cost, "SYSTEM.ERROR.Coin.Use.1");
    SetUsableUnlessText(Button_Join, whyNot);
}
void BuJeogCombineCon::ClickJoin() {
    // The dialog names the cost of all that is chosen. The rounds after the first don't ask again.
    Dialogs::Pay(Cost(), enum_CostType::Coin, {this, &BuJeogCombineCon::JoinNext});
}
void BuJeogCombineCon::JoinNext() {
    for (const auto& row : ListItem_BuJeogCombine) {
        // Join takes its share off the row, so a row with enough left is found again here, and one
        // kind is finished before the next begins.
        if (!IsShown(row) || row->CombineCnt < Joined) continue;
        isBusy = true;
        // The callback runs after this loop has returned, so it keeps its own reference to the
        // row.
        Gauge->Open([this, row](bool isFull) {
            if (isFull) return Join(row);
            isBusy = false; // the player has called it off
            if (IsShown(Result)) Result->Close();
        });
        return Gauge->Text_Title->SetText(Words("UI.TALISMAN.JOINING"));
    }
    Open();
}
void BuJeogCombineCon::Join(const Ref<::ListItem_BuJeogCombine>& row) {
    // With a Joined of 5, 60 chosen and 10 cards, 12 joinings are wanted but 10 are sent, and 60 -
    // 50 = 10 talismans stay chosen.
    const int times = std::min(row->CombineCnt / Joined, Result->ListItem_BuJeogCombineResult.Count());
    const int recipe = RowOf(*row).iBuJeog_Recipe;
    row->Choose(row->CombineCnt - times * Joined); // the others wait for the next request
    MadeItems::ShowIn(*this,
                      [this](int joined, int success, int, int perfect) { JoinResult(joined, success, perfect); });
    Requests::Ask(
        *this, [&] { Game().networkMain->ItemMake(recipe, times, {row->BIdx}); },
        [this](RequestEnd how) {
            isBusy = false;
            // Without an answer there is no result to go on from. Open closes the cards and lists
            // anew, which also drops the remaining choices.
            if (how != RequestEnd::Answered) Open();
        });
}
void BuJeogCombineCon::JoinResult(int recipe, int made, int better) {
    const Recipes::Recipe& row = *Recipes::Find(recipe);
    List<int> talismans;
    // The better results come first in the list, before the plain ones.
    for (int i = 0; i < better; ++i) talismans.Add(row.iMakeItem_GreatSuccessIndex);
    for (int i = 0; i < made; ++i) talismans.Add(row.iMakeItem_SuccessIndex);
    ShowPart(Result, true);
    // Join has already taken this round off its row, so Chosen() is what is still to be joined.
    Result->ResultStart(
        talismans, Chosen(), [this] { JoinNext(); }, [this] { ListTalismans(); });
}
