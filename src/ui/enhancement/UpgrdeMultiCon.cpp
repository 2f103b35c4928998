/*
 * Lets the player choose items, a stone and a step to reach, keeps these three consistent, and
 * draws the panel from them. The choices live in List_Equips, the stone slot and UserSelectValue,
 * which the rounds use as well. A press changes a choice and asks for a refresh; UpdateUi then
 * drops items that are gone, corrects the step, then the stone, and only after that draws. While
 * rounds are running, presses on the list, the steps and the protection are refused, and the
 * corrections leave the step and the stone alone.
 */
#include "ui/enhancement/UpgrdeMultiCon.h"

#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/Input.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameScreen.h"
#include "game/items/ItemLiveData_New.h"
#include "game/rules/EffectKinds.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "protocol/enums/GrowthLimits.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/items/TextData_ItemEnchantInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/enhancement/ListItem_EnchantMaterial.h"
#include "ui/enhancement/ListItem_Upgrade.h"
#include "ui/enhancement/UICon_Upgrade.h"
#include "ui/enhancement/UpgradeCon.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/inventory/UICon_MiniInven.h"
#include "ui/items/ItemIcon_New.h"

COMPONENT(UpgrdeMultiCon, UpgradeCon_Charms,
          FIELDS(List_ListItemUpgrades, PhaseSelect, Text_Target, Text_SafeStep, Text_Terms, Text_Damaged, m_DelayTime,
                 m_EffectTime, m_StandTime),
          ACTIONS(Click_Register_AllItem, ClickPhase, ClickEffFail))

using Item = std::shared_ptr<ItemLiveData_New>;

// Looks the item up anew on each call; null once the player no longer has it. The choices are kept
// as unique numbers, because the object behind a number may be replaced after an answer of the
// server.
static Item Owned(uint64_t unique) {
    return Game().inventoryItems_New.Get(unique);
}

// --- Opening and closing

void UpgrdeMultiCon::Open() {
    Object().SetActive(true);
    _parent->SetExplainText("");
}
void UpgrdeMultiCon::Close() {
    run.Abort();
    StopEffects();
    held.Drop();
    ListClear();
    DropProtection();
    UIManager::instance->Select_ListItem(nullptr);
    Object().SetActive(false);
}

// --- The list

void UpgrdeMultiCon::SetListItemEquip(List<uint64_t>& uniques) {
    const Ref<BaseScreenUI>& screen = UIManager::instance->BaseScreenUI_;
    uniques.Clear();
    // Two passes put the worn items before the others. Without the screen nothing counts as worn,
    // so the second pass lists all of them and none is lost.
    for (bool isWorn : {true, false})
        ListOwned(uniques, [&](const Item& item, const ItemRow& row) {
            return row.iItem_ItemRank != 0 && ItemLiveData_New::CheckCanUpgrade(item, false) &&
                   (screen && screen->IsEquiped(item->unique, false)) == isWorn;
        });
}
// Items with low and with high steps can't be enhanced together.
void UpgrdeMultiCon::SetListItem(int, const Ref<ListItem_Upgrade>& row, bool) {
    const Item& item = row->ItemIcon->LiveData;
    // Stays null while nothing is chosen or when the item chosen last is gone; then no row is
    // blurred.
    const Item last = List_Equips.Empty() ? nullptr : Owned(List_Equips.Last());
    row->ActiveCheck(item &&
                     (List_Equips.Contains(item->unique) || row->Holds(_ListItem_EnchantMaterial->OwnedUnique())));
    row->Blur(item && last && IsHigh(item) != IsHigh(last));
}

void UpgrdeMultiCon::ClickListItem(const Item& item) {
    const ItemRow* row = RowOf(item);
    if (!row) return;
    if (GetUpgradeBool()) return ToastUnderWay("UI.UpgradeCon.Reinforcing");
    if (row->IsEquipment())
        ClickEquipItem(item->unique);
    else
        _parent->Seleted_LiveData(ClickMaterialItem(item->unique) ? item : nullptr);
}

// --- The items

int UpgrdeMultiCon::HighestStep() const {
    // Starting at -1 keeps an empty choice apart from items at step 0, which ChooseStep and
    // ShowPhases rely on. Items at steps 0 and 4 give 4.
    int highest = -1;
    for (uint64_t unique : List_Equips)
        if (const Item item = Owned(unique)) highest = std::max(highest, item->reinforcement);
    return highest;
}

// Compares the kinds of the items only; their steps play no part here and are compared through
// IsHigh.
static bool NeedsSameStones(const Item& one, const Item& other) {
    return UpgradeCon::GetUsingmaterialNum(one->index) == UpgradeCon::GetUsingmaterialNum(other->index);
}

// Returns true only if the item has been added; removing and refusing both return false. Removal
// comes before the other tests, so a chosen item can be taken out even if it would no longer be
// accepted.
bool UpgrdeMultiCon::ClickEquipItem(uint64_t unique) {
    const Item item = Owned(unique);
    if (!item) return false;
    if (List_Equips.Remove(unique)) {
        // Forgetting the step lets ChooseStep begin again from the remaining items. If items at
        // steps 3 and 6 were chosen and the second is removed, the target falls back to 4.
        UserSelectValue = 0;
        _parent->UpdateUi();
        return false;
    }
    if (item->reinforcement >= LastStep()) {
        GameScreen::Toast(ReplaceAll(Words("UI.UpgradeMultiCon.Limit.Multiple"), "%d", StepInText(LastStep())));
        return false;
    }
    if (!ItemLiveData_New::CheckCanUpgrade(item, false)) return false;
    if (const Item first = List_Equips.Empty() ? nullptr : Owned(List_Equips.First())) {
        const uint64_t material = _ListItem_EnchantMaterial->OwnedUnique();
        if (material != 0 && IsHigh(first) != IsHigh(item)) return false;
        // The stone in the slot needn't fit the new item, because ChooseStone looks for a fitting
        // one in the refresh below.
        if (!NeedsSameStones(first, item))
            ListClear(); // replaces the chosen items by this one
        else if (!UpgradeCon::CheckProperType_InEquip(unique, material))
            return false;
    }
    // Tested only after the list may have been emptied, so that a full panel can still change over
    // to items that need other stones.
    if (List_Equips.Count() >= List_ListItemUpgrades.Count()) {
        ToastWords("UI.UpgradeMultiCon.Limit.Registration");
        return false;
    }
    List_Equips.Add(unique);
    _parent->UpdateUi();
    // Must come after the refresh, which puts the new item into its cell.
    if (Ref<ListItem_Upgrade> slot = SlotOf(unique))
        Game().OutPoolEffect_UI_ItemIcon_Set(IconEffect::Check, &slot->ItemIcon->Object(), Vector3::Zero, Vector3::Zero,
                                             Vector3::One * 1.1f);
    return true;
}

// Fills the free cells in the order of the inventory: with 18 cells and 2 chosen items, at most 16
// are added. The number of stones isn't tested here; SetButtonImage does that in the refresh.
void UpgrdeMultiCon::Click_Register_AllItem() {
    if (GetUpgradeBool()) return ToastUnderWay("UI.UpgradeCon.Reinforcing");
    if (List_Equips.Empty()) return ToastWords("UI.UpgradeMultiCon.None");
    List<int> kinds;
    for (uint64_t unique : List_Equips)
        if (const Item item = Owned(unique)) kinds.Add(item->index);
    const Item first = Owned(List_Equips.First());
    for (const auto& [unique, item] : Game().inventoryItems_New) {
        if (!first || List_Equips.Count() >= List_ListItemUpgrades.Count()) break;
        const bool isLikeThem = kinds.Contains(item->index) && IsHigh(item) == IsHigh(first);
        if (isLikeThem && !List_Equips.Contains(unique) && ItemLiveData_New::CheckCanUpgrade(item, false))
            List_Equips.Add(unique);
    }
    _parent->UpdateUi();
}

// Redraws only the cells, and does so even while they show results, when UpdateUi would leave them
// alone. The stone, price and step texts wait for the caller's next refresh.
void UpgrdeMultiCon::ListClear() {
    List_Equips.Clear();
    UserSelectValue = 0;
    _parent->CheckClear();
    ShowSlots();
}

void UpgrdeMultiCon::OtherInventoryTab(int tab) {
    DropProtection();
    ListClear();
    PhaseStepUpdate(tab);
    // The number 0 stands for no stone, so this empties the slot and runs UpdateUi. It comes last,
    // so that the panel is drawn with the list already cleared.
    ClickMaterialItem(0);
}

// --- The step that the items shall reach

int UpgrdeMultiCon::SafeStep() const {
    if (List_Equips.Empty() || !_ListItem_EnchantMaterial->Owned()) return 0;
    // The weakest item decides: if the stone is safe up to step 6 for one item and up to 4 for
    // another, the result is 4.
    int safe = LastStep();
    for (uint64_t unique : List_Equips)
        if (const Item item = Owned(unique))
            safe = std::min(safe,
                            TextDataHolder::GetTextData_ItemEnchantInfo().GetSafeStep(MaterialSpecialIndex(), *item));
    return safe;
}
static int LastStepOf(int tab) {
    const int rank = tab == UICon_Upgrade::Unranked ? 0 : 1; // all ranks but 0 reach the same step
    return Limits::HighestStep(rank, TextDataHolder::GetTextData_Define().HasHighSteps());
}
int UpgrdeMultiCon::LastStep() const {
    return LastStepOf(_parent->inventap);
}
// The step to reach must be higher than those of all chosen items. While rounds are running, some items may have
// reached it.
void UpgrdeMultiCon::ChooseStep() {
    // With a highest step of 5, a choice of 3 becomes 6, while 9 stays if the tab reaches that
    // far. The outer min wins when highest + 1 lies beyond the last step; std::clamp would be
    // undefined there, as its lower bound would exceed the upper.
    const int highest = HighestStep();
    if (!GetUpgradeBool())
        UserSelectValue = highest < 0 ? 0 : std::min(std::max(UserSelectValue, highest + 1), LastStep());
}
void UpgrdeMultiCon::PhaseStepUpdate(int tab) {
    // Button i stands for step i + 1, so a last step of 10 shows buttons 0 to 9.
    for (int i = 0; i < PhaseSelect.Count(); ++i) ShowPart(PhaseSelect[i], i < LastStepOf(tab));
}
void UpgrdeMultiCon::ClickPhase(int place) {
    if (GetUpgradeBool()) return ToastUnderWay("UI.UpgradeCon.Reinforcing");
    if (List_Equips.Empty()) return ToastWords("UI.UpgradeMultiCon.None");
    // Place 6 means step 7. A step that isn't above all chosen items is raised by ChooseStep in
    // UpdateUi, and one beyond the tab's last step is cut down here.
    const int step = std::min(place + 1, LastStep());
    if (step > LowSteps && _ListItem_EnchantMaterial->Owned() && MaterialSpecialIndex() != EnchantGroup::High)
        return ToastWords("SYSTEM.MULTI_UPGRADE_STEP.OVERSTEP_ERROR");
    UserSelectValue = step;
    UpdateUi();
}

// --- The stone

const UpgrdeMultiCon::EnchantRow* UpgrdeMultiCon::NextStep(const Item& item) const {
    // Uses only a stone that the player owns. The result is null without one, and callers must
    // also expect null for an item that has no table row.
    const Item& material = _ListItem_EnchantMaterial->Owned();
    const ItemRow* row = RowOf(item);
    return material && row ? TextDataHolder::GetTextData_ItemEnchantInfo().GetTextData(
                                 material->index, row->iItem_ItemRank, item->reinforcement + 1)
                           : nullptr;
}

bool UpgrdeMultiCon::ClickMaterialItem(uint64_t unique) {
    const Item material = Owned(unique);
    if (!material) {
        _ListItem_EnchantMaterial->SetListItem(0, false);
        UpdateUi();
        return false;
    }
    // A round tries each item once, so the stack has to hold one stone per chosen item: 5 items
    // refuse a stack of 4.
    if (material->qtx < List_Equips.Count()) {
        ToastWords("UI.UpgradeMultiCon.Reinforcedstone.Lack");
        return false;
    }
    // Items that don't take the new stone are dropped. The check gets the number of the pressed
    // stack, because the slot still holds the stone before it.
    List_Equips.RemoveAll([&](uint64_t item) { return !UpgradeCon::CheckProperType_InEquip(item, unique); });
    _ListItem_EnchantMaterial->SetListItem(material->index, material->boundType, {.Stack = unique});
    _parent->UpdateUi();
    return true;
}

// The one that lies in the slot, as the player may have chosen it, unless the items need others. The first of them
// tells, since all of them need the same stones.
int UpgrdeMultiCon::StoneToUse() const {
    const int shown = _ListItem_EnchantMaterial->_ItemIcon->index;
    if (GetUpgradeBool()) return shown;
    const uint64_t first = List_Equips.Empty() ? 0 : List_Equips.First();
    const int usual = UsualStone(false), high = UsualStone(true);
    const int needed = NeedsHighStone(Owned(first)) ? high : usual;
    // Items with a high step only take the high stone, and no others do. Where there is none, both are the same.
    const auto isHighStone = [&](int stone) { return stone == high && high != usual; };
    // Compares whether both are the high stone, and not their numbers. So another low stone that
    // the player has picked stays for items with low steps if the first item takes it, but gives
    // way once a high stone is needed.
    const bool fits = shown != 0 && isHighStone(shown) == isHighStone(needed) &&
                      UpgradeCon::CheckProperType_InEquip(first, _ListItem_EnchantMaterial->OwnedUnique());
    return fits ? shown : needed;
}
void UpgrdeMultiCon::ChooseStone() {
    ListItem_EnchantMaterial& slot = *_ListItem_EnchantMaterial;
    const int stone = StoneToUse();
    // The bound mark belongs to the stone shown so far and is dropped when another replaces it.
    // The count is one stone for each item still below the target, so ChooseStep must have run
    // before.
    slot.SetListItem(stone, slot._bBoundType && stone == slot._ItemIcon->index, {.Count = Remaining().Count()});
    TellMaterialLack();
}

void UpgrdeMultiCon::MiniInvenOpen() {
    const auto fill = [this](enum_UICon kind) {
        const auto picker = UIManager::instance->Find<UICon_MiniInven>(kind);
        if (!picker) return;
        picker->Open_For_EnchantMaterial(
            _parent->inventap,
            {this, [this](uint64_t unique) { return !GetUpgradeBool() && ClickMaterialItem(unique); }},
            _ListItem_EnchantMaterial->OwnedUnique(), {.bOverUpgrade = HighestStep() >= LowSteps});
    };
    UIManager::instance->UIOpen(enum_UICon::UICon_MiniInven, {this, fill});
}
void UpgrdeMultiCon::ClickEffFail() {
    _parent->SetEffectFail(!_parent->IsEffFail_CheckMarkOn());
}

void UpgrdeMultiCon::ClickChgButton() {
    _parent->ClickMainTap(UICon_Upgrade_MainTab::Upgrade);
}

// --- Protection

void UpgrdeMultiCon::ClickProtectedCheck() {
    if (GetUpgradeBool()) return ToastUnderWay("UI.UpgradeCon.Reinforcing");
    if (bIsProtectedItem) {
        DropProtection();
        return UpdateUi();
    }
    if (List_Equips.Empty()) return ToastWords("UI.UpgradeMultiCon.None");
    if (!CheckUseProtectItem()) return ToastWords("UpgrdeMultiCon.CheckUseProtectItem.2286.64");
    // Runs when the player has answered. The list and the stone may have changed by then, so both
    // are read again. A yes only sends the request; the protection isn't switched on here.
    const auto answer = [this](bool confirm) {
        if (!confirm || List_Equips.Empty()) return;
        const uint64_t material = _ListItem_EnchantMaterial->OwnedUnique();
        if (material == 0) return ToastWords("SYSTEM.PROTECT.UPGRADE_MATERIAL_ERROR");
        Game().networkMain->CheckItemProtect(List_Equips, material);
    };
    // Without a stone there are no attempts to add up, and the charms would be 0 as well. The test
    // for the stone keeps that case from being announced as a protection with nothing to do.
    const bool isIdle = _ListItem_EnchantMaterial->Owned() && CostOfRun(true).Charms == 0;
    std::string terms = isIdle ? Words("UI.UpgradeCon.ProtectionIdle") : TermsOfRun(true);
    if (const char* risk = RiskOfRun())
        terms += "\n" + ReplaceAll(Words("UI.UpgradeMultiCon.WithoutCharms"), "<RISK>", Words(risk));
    AskForProtection({this, answer}, terms);
}
// Shows how many charms the next round needs, and ends the protection where it can't go on.
void UpgrdeMultiCon::UpdateItemProtectionStatus() {
    const int stone = ChosenStone();
    int needed = 0;
    // Counts one attempt for each item still below the target: three such items that need 2 charms
    // each give 6.
    for (uint64_t unique : Remaining()) needed += CharmsFor(Owned(unique), stone);
    ShowCharms(stone, needed);
    const Item& charms = _ListItem_EnchantLucky->Owned();
    const bool hasCharms = charms && Game().inventoryItems_New.Contains(charms->unique);
    if (List_Equips.Empty() || !hasCharms) DropProtection();
    _parent->CheckItemProtectBlockBySpecialIndex();
}

// --- What the panel shows

void UpgrdeMultiCon::UpdateUi() {
    List_Equips.RemoveAll([](uint64_t unique) { return !Owned(unique); });
    ChooseStep();
    ChooseStone();
    UpdateItemProtectionStatus();
    // While the cells show the results of a round, redrawing them would replace what the player is
    // looking at.
    if (!isShowing) ShowSlots();
    ShowPhases();
    ShowTerms();
    ShowRisk();
    SetButtonImage();
    ShowPart(Text_Damaged,
             std::ranges::any_of(Game().inventoryItems_New.Values(), [](const Item& item) { return item->bDamage; }));
}

void UpgrdeMultiCon::ShowSlots() {
    // Goes through the cells and not the items, so that cells beyond the end of the list are
    // emptied: with 3 items, cell 3 and those after it get null.
    for (int i = 0; i < List_ListItemUpgrades.Count(); ++i) {
        ListItem_Upgrade& slot = *List_ListItemUpgrades[i];
        const Item item = List_Equips.Has(i) ? Owned(List_Equips[i]) : nullptr;
        slot.index = i;
        slot.ItemIcon->SetItemIcon(item);
        ShowPart(slot._Button_UpgradeProb, item != nullptr);
    }
}

void UpgrdeMultiCon::ShowPhases() {
    const int highest = HighestStep();
    Text_Target->SetText(
        Words("UI.UpgradeMultiCon.Target") +
        (UserSelectValue > 0 ? " " + TextColours::RichTextColor(TextColours::Bright, PlusText(UserSelectValue)) : ""));
    for (int i = 0; i < PhaseSelect.Count(); ++i) {
        const int step = i + 1;
        // With a highest step of 4 and a target of 7, the buttons for 5 to 7 are golden, those
        // from 8 on plain, and 1 to 4 take no touches. Without items the highest step is -1, so
        // the buttons stay unlit but take touches, and ClickPhase answers with a hint.
        const bool isFree = step > highest, isChosen = isFree && step <= UserSelectValue;
        PhaseSelect[i]->TakesTouches = isFree;
        SetLit(PhaseSelect[i], isFree && !List_Equips.Empty(), isChosen ? ButtonPicture::Golden : ButtonPicture::Plain);
    }
}

// The price in the window is for one round; the text beside it is about all rounds together.
void UpgrdeMultiCon::ShowTerms() {
    Set_Text_Coin(GetNeedGold());
    // No attempts are known without a stone, so a general text stands in for the sums.
    const bool isKnown = !StepsOfRun(false).Empty();
    Text_Terms->SetText(isKnown ? TermsOfRun(bIsProtectedItem) : Words("UI.UpgradeMultiCon.EachPass"));
}

// Says up to which step no attempt can fail, and what a failure on a higher step does.
std::string UpgrdeMultiCon::RiskText() const {
    const int highest = HighestStep(), safe = SafeStep(), unprotected = Game().MAX_UPGRADE_PROTECTE_LIMIT();
    const auto tell = [](const char* key, int step) { return ReplaceAll(Words(key), "<NUM>", StepInText(step)); };
    const auto warn = [](const std::string& text) { return TextColours::RichTextColor(enum_TextColor::Red, text); };
    const char* risk = bIsProtectedItem ? nullptr : RiskOfRun();
    // With a highest step of 2 and a safe step of 4, this tells 4 and adds in red what threatens
    // after that. Active protection leaves the second part out.
    if (safe > highest) return tell("UI.UpgradeMultiCon.SafeStep", safe) + (risk ? "\n" + warn(Words(risk)) : "");
    // Comes before the other warning and holds with protection too, because charms no longer help
    // from this step on.
    if (highest >= unprotected) return warn(tell("UI.UpgradeMultiCon.Unprotected", unprotected));
    if (risk) return warn(Words(risk));
    // Without a stone nothing can be said about the risk; the empty text makes ShowRisk hide the
    // line.
    return _ListItem_EnchantMaterial->Owned() ? Words("UI.UpgradeMultiCon.Risk.None") : "";
}
void UpgrdeMultiCon::ShowRisk() {
    const std::string text = RiskText();
    ShowPart(Text_SafeStep, !List_Equips.Empty() && !text.empty());
    Text_SafeStep->SetText(text);
}

void UpgrdeMultiCon::SetButtonImage() {
    const Item& material = _ListItem_EnchantMaterial->Owned();
    // Asks for one stone per chosen item and the money for one round, not for the whole way to the
    // target.
    const bool isReady = !List_Equips.Empty() && material && material->MayBeSpent() &&
                         material->qtx >= List_Equips.Count() && CanPay(GetNeedGold());
    ShowButton(false, GetUpgradeBool() || isReady); // during the rounds, the same button stops them
    WriteText(_parent->_Text_FuntionButton,
              Words(GetUpgradeBool() ? "UI.UpgradeMultiCon.Reinforcement.Cancel" : "UI.UpgradeMultiCon.Reinforcement"));
}

// --- Holding a cell shows the details of its item

void UpgrdeMultiCon::Step() {
    const Ref<ListItem_Upgrade> cell = held.Follow(_parent->Object());
    // A cell without an item can be held as well, so its item is tested before the details open.
    if (cell && cell->ItemIcon->LiveData)
        UIManager::instance->UIOpen_DetailItem(cell->ItemIcon->LiveData, enum_UICon_Item_DetailOpenType::BaseInfo);
}
