// The rounds in which many items are enhanced, and the server's answers.
#include "ui/enhancement/UpgrdeMultiCon.h"

#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/GameScreen.h"
#include "game/News.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "protocol/Items.h"
#include "protocol/enums/ItemKinds.h"
#include "requests/NetworkMain.h"
#include "tables/ResultCodes.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_ErrorMsg.h"
#include "tables/items/TextData_ItemEnchantInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/enhancement/AttemptEnd.h"
#include "ui/enhancement/ListItem_EnchantMaterial.h"
#include "ui/enhancement/ListItem_Upgrade.h"
#include "ui/enhancement/UICon_Upgrade.h"
#include "ui/enhancement/UpgradeCon.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/UISoundManager.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/framework/looks/Shortage.h"
#include "ui/growth/OutcomeLook.h"
#include "ui/items/ItemIcon_New.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

#include <cmath>

using Item = std::shared_ptr<ItemLiveData_New>;

static AutoMode::Verdict End(const char* key) {
    return AutoMode::End(Words(key));
}

// Built anew at each call, in the order of List_Equips. Items that have left the inventory or
// reached the goal are skipped here but stay in the list: with a goal of 5, items at 3, 5 and 6
// yield just the first.
List<uint64_t> UpgrdeMultiCon::Remaining() const {
    List<uint64_t> remaining;
    for (uint64_t unique : List_Equips)
        if (const Item item = Game().inventoryItems_New.Get(unique); item && item->reinforcement < UserSelectValue)
            remaining.Add(unique);
    return remaining;
}
// The price of one round, not of the whole run: one next step for each remaining item. An item
// without a next step adds nothing. CostOfRun covers the way to the goal.
int64_t UpgrdeMultiCon::GetNeedGold() const {
    int64_t cost = 0;
    for (uint64_t unique : Remaining()) {
        const Item item = Game().inventoryItems_New.Get(unique);
        if (const EnchantRow* step = NextStep(item)) cost += step->Terms().Coins;
    }
    return cost;
}

// One entry for each item and step still ahead: an item at 3 with a goal of 6 adds the steps to 4,
// 5 and 6. Without stones the list is empty, as the table is keyed by the stone's index, the
// item's rank and the step to reach.
List<EnhancingTerms> UpgrdeMultiCon::StepsOfRun(bool isProtected) const {
    const TextData_ItemEnchantInfo& table = TextDataHolder::GetTextData_ItemEnchantInfo();
    const Item& material = _ListItem_EnchantMaterial->Owned();
    List<EnhancingTerms> steps;
    if (!material) return steps;
    for (uint64_t unique : Remaining()) {
        const Item item = Game().inventoryItems_New.Get(unique);
        const ItemRow* row = RowOf(item);
        if (!row) continue;
        for (int to = item->reinforcement + 1; to <= UserSelectValue; ++to) {
            const EnchantRow* step = table.GetTextData(material->index, row->iItem_ItemRank, to);
            // A missing row ends the way for this item, since the steps after it can't be reached
            // with these stones.
            if (!step) break;
            steps.Add(step->Terms(isProtected));
        }
    }
    return steps;
}
// Looks at the terms without protection and names just the worst risk found: breaking comes before
// damage, and damage before lost steps. Null means that no step ahead carries such a risk.
const char* UpgrdeMultiCon::RiskOfRun() const {
    bool breaks = false, damages = false, worsens = false;
    for (const EnhancingTerms& step : StepsOfRun(false)) {
        breaks |= step.Chances.Broken > 0;
        damages |= step.Chances.Damaged > 0;
        worsens |= step.Chances.CanWorsen();
    }
    return breaks    ? "UI.UpgradeMultiCon.Risk.Broken"
           : damages ? "UI.UpgradeMultiCon.Risk.Damaged"
           : worsens ? "UI.UpgradeMultiCon.Risk.Lowered"
                     : nullptr;
}
// An estimate. Under protection a step is counted as often as it takes on average to succeed: at a
// quarter of Certain that makes 4 tries, so 100 coins become 400. Without protection each step
// counts once.
auto UpgrdeMultiCon::CostOfRun(bool isProtected) const -> RunCost {
    RunCost cost;
    for (const EnhancingTerms& step : StepsOfRun(isProtected)) {
        constexpr int Certain = EnhancingChances::Certain;
        // The lower bound keeps the division below from meeting zero; the upper one keeps the
        // tries from falling under 1.
        const double chance = std::clamp(step.Chances.Success(), 1, Certain);
        const double tries = isProtected ? Certain / chance : 1;
        cost.Coins += static_cast<double>(step.Coins) * tries;
        cost.Charms += step.Charms * tries;
    }
    return cost;
}
std::string UpgrdeMultiCon::TermsOfRun(bool isProtected) const {
    const RunCost cost = CostOfRun(isProtected);
    // Rounds the finished sum, not the single steps, so fractions add up first: 2.25 charms on
    // average are shown as 3.
    const auto whole = [](double average) { return static_cast<int64_t>(std::ceil(average)); };
    const char* key = isProtected                     ? "UI.UpgradeMultiCon.ProtectionTerms"
                      : UserSelectValue <= SafeStep() ? "UI.UpgradeMultiCon.TermsSafe"
                                                      : "UI.UpgradeMultiCon.Terms";
    return ReplaceAll(ReplaceAll(TermsOfProtection(key, whole(cost.Charms)), "<STEP>", StepInText(UserSelectValue)),
                      "<COST>", PriceLook::CostText(whole(cost.Coins), enum_CostType::Coin));
}

// --- Starting and stopping the rounds

void UpgrdeMultiCon::ClickFuntion() {
    // Asked before GetUpgradeBool, so that a further press during a stop just shows the waiting
    // message and doesn't ask for the stop again.
    if (run.IsStopping()) return ToastUnderWay("UI.UpgradeMultiCon.Stop.Waiting");
    if (GetUpgradeBool()) {
        ToastWords("UI.UpgradeMultiCon.Reinforcement.Cancel_Request", true);
        return run.Stop();
    }
    // The server's answer doesn't name the stones, so only one request may be open.
    if (Requests::IsAwaited(PROTOCOL::CM_ITEMMULTIENCHAN)) return ToastUnderWay("UI.UpgradeMultiCon.Stop.Waiting");
    // Some verdicts end without a text, as for a dead character; then the press has no visible
    // effect.
    if (const AutoMode::Verdict verdict = UpgradeAbleCheck(); !verdict.GoesOn) {
        if (!verdict.Toast.empty()) GameScreen::Toast(verdict.Toast);
        return;
    }
    // The coins are worked out at the press and copied into the lambda, so the payment dialog
    // names the same sum as the notes of the confirmation before it.
    const auto pay = [this, coins = static_cast<int64_t>(std::ceil(CostOfRun(bIsProtectedItem).Coins))] {
        Dialogs::Pay(coins, enum_CostType::Coin, {this, &UpgrdeMultiCon::Begin});
    };
    const std::string warning = Warning();
    if (isEquipTap() && warning.empty()) return pay();
    UIManager::instance->ConfirmWin_Type1(
        enum_BtnType::TwoBtn, {this, OnYes(pay)},
        {.Content = Words("UI.UpgradeMultiCon.Confirm") + warning, .Notes = TermsOfRun(bIsProtectedItem)});
}
// The first risky item in the list decides the text, and an empty string means there is nothing to
// warn of. For an item at 3 and a goal of 7, steps 3 and 6 are tested.
std::string UpgrdeMultiCon::Warning() const {
    for (uint64_t unique : List_Equips) {
        const Item item = Game().inventoryItems_New.Get(unique);
        const ItemRow* row = RowOf(item);
        // Reads row without a test, so it may be called only behind the null check in the
        // condition below.
        const auto isRisky = [&](int step) {
            return UpgradeCon::WarringReinforcement(row->iItem_ItemRank, step, MaterialSpecialIndex());
        };
        // The next step, or the last step before the goal.
        if (!row || !(isRisky(item->reinforcement) || isRisky(UserSelectValue - 1))) continue;
        if (bIsProtectedItem) return "\n" + Words("UI.UpgradeMultiCon.Protected");
        return Words(item->reinforcement >= Game().MAX_UPGRADE_PROTECTE_LIMIT() ? "UI.UpgradeMultiCon.WondWarning"
                                                                                : "UI.UpgradeMultiCon.Warn");
    }
    return "";
}

// Called back from the payment dialog. By then a run may have started or the page may have been
// hidden, so both are tested again.
void UpgrdeMultiCon::Begin() {
    if (GetUpgradeBool() || !Object().ActiveInHierarchy()) return;
    // Kept apart from bIsProtectedItem, which can change during the run; NextPass compares the
    // two.
    beganProtected = bIsProtectedItem;
    constexpr float rest = 0.5f;
    run.Start(*this, {.Next = [this] { return NextPass(); },
                      .Send =
                          [this] {
                              // Remembered for ItemMultiUpgradeResult, which needs the stones'
                              // group and has to use them up, whatever is selected when the answer
                              // comes.
                              stones = _ListItem_EnchantMaterial->Owned();
                              Game().networkMain->ItemMultiUpgrade(
                                  Remaining(), _ListItem_EnchantMaterial->OwnedUnique(), bIsProtectedItem);
                          },
                      .Pause = m_StandTime + m_EffectTime + rest,
                      .ShowsLast = true,
                      .Ended = [this] { EndUpgrade(); }});
    SetButtonImage();
}

// Serves both the press that starts a run and the pause between rounds. Once a run has begun, an
// empty list is its normal end and gets no message, and missing stones are reported as used up
// rather than as not chosen.
AutoMode::Verdict UpgrdeMultiCon::UpgradeAbleCheck() const {
    const bool hasBegun = GetUpgradeBool(); // then items and stones were chosen, and have gone in the rounds before
    const Item& material = _ListItem_EnchantMaterial->Owned();
    const Ref<PC> own = OwnCharacter();
    if (List_Equips.Empty()) return hasBegun ? AutoMode::End() : End("UI.UpgradeMultiCon.None");
    if (!material) return End(hasBegun ? "UI.UpgradeMultiCon.Material.Lack" : "UI.UpgradeMultiCon.Material.Select");
    if (own && own->deadOrAlive == DeadOrAlive::DEAD) return AutoMode::End();
    // Must come before the count: with a goal of 0 no item would remain, and the press would end
    // without telling the player to choose a step.
    if (UserSelectValue == 0) return End("UI.UpgradeMultiCon.Grade.Select");
    const int remaining = Remaining().Count();
    if (remaining == 0) return AutoMode::End();
    // Just the next round has to be affordable, so a run can start with less than its estimated
    // cost and end here later.
    if (!CanPay(GetNeedGold()))
        return AutoMode::End(ShortageText(enum_CostType::Coin, GetNeedGold(), "UI.UpgradeMultiCon.Money.Lack"));
    // Each item takes one stone. With 5 items left and 4 stones no round is sent, not even for 4
    // of them.
    if (material->qtx < remaining)
        return AutoMode::End(GameMain::GetTranslationFile("SYSTEM.NOT.ENOUGHT", "<COST>",
                                                          RowOf(material)->GetName(material->boundType)));
    return AutoMode::GoOn();
}
AutoMode::Verdict UpgrdeMultiCon::NextPass() {
    StopEffects();
    _parent->UpdateUi();
    if (Remaining().Empty()) return AutoMode::End(); // all items are done, even if stones or charms are used up as well
    // A run begun with protection doesn't go on without it. If protection has gone since, the
    // lines below end the run and say why.
    if (!beganProtected || bIsProtectedItem) return UpgradeAbleCheck();
    if (WhyNotProtected() == WhyNot::TooHigh) return End("UpgrdeMultiCon.CheckUseProtectItem.2286.64");
    TellRefusal(ENUM_ALL_ERROR_ENCHANT_LACK_MATERIAL);
    return AutoMode::End();
}
void UpgrdeMultiCon::EndUpgrade() {
    StopEffects();
    UserSelectValue = 0; // ChooseStep then takes the next possible step
    _parent->UpdateUi();
}
// Clearing isShowing also keeps Apply from starting new effects until the next answer sets it
// again.
void UpgrdeMultiCon::StopEffects() {
    isShowing = false;
    for (const Ref<ListItem_Upgrade>& slot : List_ListItemUpgrades) slot->ItemInit();
}

// --- The server's answer to a round

Ref<ListItem_Upgrade> UpgrdeMultiCon::SlotOf(uint64_t unique) const {
    for (const Ref<ListItem_Upgrade>& slot : List_ListItemUpgrades)
        if (slot->Holds(unique)) return slot;
    return nullptr;
}

// Either the whole round is refused, and then no item or stone changes and the run is aborted, or
// each entry in tried carries the result of one item.
void UpgrdeMultiCon::ItemMultiUpgradeResult(int result, const List<str_ItemMultiUpgradeResult>& tried) {
    if (result >= SP_ITEMMULTIENCHANT::LeastRefusal || tried.Empty()) {
        TellRefusal(result);
        if (result == ENUM_ALL_ERROR_ENCHANT_LACK_MATERIAL) DropProtection();
        return run.Abort();
    }
    UISoundManager::Play(SoundType::강화_시도);
    // If the answer comes when no run is going, the results are still applied to the items, but
    // the cells play no effect.
    isShowing = GetUpgradeBool(); // also keeps the cells while destroyed items disappear
    const int group = AttemptEnd::GroupOf(stones);
    std::set<uint64_t> applied; // each item uses up a stone, and counts once even if the answer names it twice
    bool hasSuccess = false, hasFailure = false;
    for (const str_ItemMultiUpgradeResult& outcome : tried) {
        const Item item = Game().inventoryItems_New.Get(outcome.unique);
        // The inventory is asked first, so an item that is gone isn't counted. An answer naming A,
        // A and B applies two results and uses up two stones.
        if (!item || !applied.insert(outcome.unique).second) continue;
        (outcome.results == SUCCESS ? hasSuccess : hasFailure) = true;
        Apply(item, outcome, group);
    }
    // Each sound plays at most once a round, however many items were tried; a mixed round plays
    // both.
    if (hasSuccess) OutcomeLook::Sound(true);
    if (hasFailure) OutcomeLook::Sound(false);
    if (stones) UseUp(stones, static_cast<int>(applied.size()));
    Game().UpdateItem();
    News::Tell(Refresh::Coins);
}

// How a cell shows the result; empty for a refusal. lostSteps: how many steps the item has lost.
static std::optional<State_Type> StateAfter(int result, int lostSteps) {
    using enum State_Type;
    constexpr State_Type falls[]{Down1, Down2, Down3};
    const std::optional<State_Type> state = AttemptEnd::Of(result).Cell;
    // One lost step gives Down1, two give Down2, three or more give Down3. The clamp also keeps a
    // loss of 0 inside the array.
    if (state == Down1) return falls[std::clamp(lostSteps, 1, 3) - 1];
    return state;
}

// Tells whether the item leaves the selection. Reaching the goal is no reason here, since
// Remaining leaves such items out anyway. A failure that cost neither the item nor the player's
// consent to go on keeps it for the next round.
bool UpgrdeMultiCon::IsThrough(const Item& item, const str_ItemMultiUpgradeResult& outcome, int group) const {
    if (outcome.results == SUCCESS) {
        const bool needsOtherStones = group <= EnchantGroup::Strong && outcome.details >= LowSteps;
        return needsOtherStones || item->IsAtHighestStep();
    }
    const AttemptEnd end = AttemptEnd::Of(outcome.results);
    const bool isRefused = !end.Cell;
    return isRefused || end.IsLoss || _parent->IsEffFail_CheckMarkOn();
}

void UpgrdeMultiCon::Apply(const Item& item, const str_ItemMultiUpgradeResult& outcome, int group) {
    // Must be read before Renew changes the item: a fall from 7 to 5 gives 2 lost steps and so
    // Down2.
    const int before = item->reinforcement;
    // A destroyed item is removed last, as the cells follow the inventory.
    const bool isDestroyed = outcome.results == ENUM_ALL_ERROR_ENCHANT_DISTROY;
    if (!isDestroyed) AttemptEnd::Renew(*item, {outcome.results, outcome.details}, group);
    const std::optional<State_Type> state = StateAfter(outcome.results, before - item->reinforcement);
    if (Ref<ListItem_Upgrade> slot = SlotOf(item->unique); slot && state && isShowing) {
        // The delay grows with the cell's index, so the cells start one after another: cell 0 at
        // once, cell 3 after three times m_DelayTime.
        slot->StateChange(*state, m_DelayTime * static_cast<float>(slot->index), m_EffectTime, m_StandTime);
        if (!isDestroyed) slot->ItemIcon->SetItemIcon(item);
    }
    // Comes after Renew, as IsThrough asks for the item's new step. The caller loops over the
    // answer and not over List_Equips, so removing here doesn't disturb it.
    if (IsThrough(item, outcome, group)) List_Equips.Remove(item->unique);
    // Protected rounds end for all items when the first one can't be protected any more.
    const bool isPastProtection =
        outcome.results == SUCCESS && item->reinforcement >= Game().MAX_UPGRADE_PROTECTE_LIMIT();
    // The caller's loop goes on, so the other items of this round still get their results.
    if (isPastProtection && beganProtected) run.Stop();
    if (isDestroyed) Game().RemoveItem(item->unique);
}
