/*
 * Supplies the reforging side of the stone panel that UpgradeCon_Stone runs: which equipment and
 * stones it takes, what the next step costs and gives, and what the server's answer does. An
 * item's progress is its _ForgeValue. NextStep looks up the step after it, and a null result
 * blanks the next step and its price and makes CanWork false. Send passes an attempt to the
 * server; NetworkResult writes the new step into the inventory item, then shows the success or a
 * refusal, or closes the window.
 */
#include "ui/enhancement/UpgradeCon_Reforge.h"

#include "engine/Numbers.h"
#include "engine/TextTools.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/CountTexts.h"
#include "game/texts/GameNames.h"
#include "game/texts/Words.h"
#include "protocol/Items.h"
#include "requests/NetworkMain.h"
#include "tables/ResultCodes.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/items/TextData_ItemReforge.h"
#include "ui/enhancement/ListItem_EnchantMaterial.h"
#include "ui/enhancement/UICon_Upgrade.h"
#include "ui/enhancement/UpgradeEffectText.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/PriceLook.h"

COMPONENT(UpgradeEffectText, Component, FIELDS(Text_Name, Text_Before, Text_After), ACTIONS())
COMPONENT(UpgradeCon_Reforge, UpgradeCon_Stone, FIELDS(_Text_CurReinfore, Text_NextReinfore, list_UpgradeEffectText),
          ACTIONS())

static constexpr DictionaryType stats[] = {DictionaryType::First, DictionaryType::Second, DictionaryType::Third};

// The base class works with this request and these text keys. SetEquipText also uses Button, as
// the words in front of the present step.
UpgradeCon_Reforge::UpgradeCon_Reforge()
    : UpgradeCon_Stone({.Request = PROTOCOL::CM_ITEM_REFORGE,
                        .Button = "UI.UICon.Item.Detail.Reforge.Use",
                        .Success = "UI.UICon.Item.Detail.Reforge.Success",
                        .Incomplete = "UI.UpgradeCon.Confirm",
                        .NoMoney = "UI.UpgradeCon.Money.Lack",
                        .Busy = "UI.UICon.Item.Detail.Reforge.Ing",
                        .Gone = "UI.UpgradeCon.Element.None"}) {}

// The rate table goes by rank and by the step to be reached, so an item with _ForgeValue 3 looks
// up 4. An index that the item table doesn't have gives null too.
const ReforgeRateData* UpgradeCon_Reforge::NextStep(const ItemLiveData_New& equipment) {
    const ItemRow* row = TextDataHolder::GetTextData_ItemInfo().Find(equipment.index);
    return row ? TextDataHolder::GetTextData_ItemReforgeRate().GetReforgeRateData(row->iItem_ItemRank,
                                                                                  equipment._ForgeValue + 1)
               : nullptr;
}

// --- Choosing

bool UpgradeCon_Reforge::IsStone(const ItemRow& row) const {
    return row.iItem_DetailType == ToInt(ItemDetailType::ReforgeStone);
}
// An item needs a step left, a rate row for that step and the consent of CheckCanItemForge, which
// gets the inventory's entry for this unique. FinishSuccess asks again after each success, with
// the raised step.
bool UpgradeCon_Reforge::CanWork(const ItemLiveData_New& equipment) const {
    return TextData_ItemReforge::HasStepLeft(equipment) && NextStep(equipment) &&
           ItemLiveData_New::CheckCanItemForge(Game().inventoryItems_New.Get(equipment.unique));
}
// The stone depends on the rank and on the next step, so one that fitted the last step may not fit
// the following one.
bool UpgradeCon_Reforge::Fits(const ItemLiveData_New& equipment, const ItemLiveData_New& stone) const {
    const ItemRow* row = TextDataHolder::GetTextData_ItemInfo().Find(equipment.index);
    return row && TextDataHolder::GetTextData_ItemReforgeRate().GetReforgeConsumeItem(
                      row->iItem_ItemRank, equipment._ForgeValue + 1) == stone.index;
}
// Judges the kind of equipment from its table row, without looking at the steps of a particular
// item; that is left to CanWork.
bool UpgradeCon_Reforge::Takes(const ItemRow& equipment) {
    const TextData_ItemReforge& table = TextDataHolder::GetTextData_ItemReforge();
    return equipment.iItem_ItemRank != 0 && table.ItemTypeCheck(equipment.iItem_DetailType) &&
           table.ItemIndexCheck(equipment.iItem_Index);
}
void UpgradeCon_Reforge::SetListItemEquip(List<uint64_t>& uniques) {
    uniques.Clear();
    ListOwned(uniques, [](const Item&, const ItemRow& row) { return Takes(row); });
}

// --- What the panel shows

void UpgradeCon_Reforge::SetEquipText() {
    const Item& item = Equipment();
    _Text_EquipName->SetText(NameOf(item));
    _Text_CurReinfore->SetText(item ? Words(words.Button) + " " + WidePlusText(item->_ForgeValue) : "");
}

// What reforging adds to the item's stats; null if it can't be reforged.
static const ReforgeData* ReforgingOf(const ItemLiveData_New& item) {
    // Quality is part of the lookup, so two items with the same index can have different gains.
    const auto* row = TextDataHolder::GetTextData_ItemInfo().Find(item.index);
    return row ? TextDataHolder::GetTextData_ItemReforge().GetReforgeData(row->iItem_Index, row->iItem_ItemRank,
                                                                          item._iQuelity)
               : nullptr;
}
// "3%": what so many steps add to one of these stats; empty for nothing. Only the first stat is listed from 0 on, so
// that the player sees from the beginning what reforging is good for.
static std::string ForgedText(const ReforgeData& reforging, DictionaryType which, int step) {
    // A value of 0 is written out for the first stat, but gives an empty text for the second and
    // third.
    const int value = TextData_ItemReforge::GetReforgeData_Value(reforging, step, which);
    if (value <= 0 && which != DictionaryType::First) return "";
    return StatNumber(value, StatDigits::Plain) +
           GameNames::StatUnit(TextData_ItemReforge::GetReforgeData_Stat(reforging, which));
}
// Shows one of these stats in its line: what it gains after the steps so far (iCurVal), and after the next one if there
// is any.
static void SetForgeEffet2(UpgradeEffectText& line, const ReforgeData& reforging, DictionaryType which, int iCurVal,
                           bool hasNext) {
    const std::string now = ForgedText(reforging, which, iCurVal),
                      then = hasNext ? ForgedText(reforging, which, iCurVal + 1) : "";
    // One text is enough to keep the line. If the second stat adds 0 now and 2 after the next
    // step, the line appears with an empty left side; on the last step only the present gain is
    // left.
    line.Object().SetActive(!now.empty() || !then.empty());
    line.Text_Name->SetText(GameNames::StatName(TextData_ItemReforge::GetReforgeData_Stat(reforging, which)));
    line.Text_Before->SetText(now);
    line.Text_After->SetText(then);
}

void UpgradeCon_Reforge::SetMaterialText() {
    const Item &item = Equipment(), &stone = Stone();
    const ReforgeRateData* next = item ? NextStep(*item) : nullptr;
    Text_NextReinfore->SetText(next ? Trim(Becomes) + "  " + WidePlusText(item->_ForgeValue + 1) : "");
    const ReforgeData* reforging = item ? ReforgingOf(*item) : nullptr;
    // Line i shows stats[i], so the list must not have more than three lines.
    for (int i = 0; i < list_UpgradeEffectText.Count(); ++i)
        if (reforging)
            SetForgeEffet2(*list_UpgradeEffectText[i], *reforging, stats[i], item->_ForgeValue, next != nullptr);
        else
            ShowPart(list_UpgradeEffectText[i], false);
    // The number of stones is known as soon as there is a next step, but the price stays 0 until a
    // stone is in the slot.
    NeedMateiralValue = next ? next->_i32ConsumeItemCount : 0;
    Set_Text_Coin(next && stone ? int64_t{next->_ui32ConsumeCost} : 0);
    if (next && stone)
        _ListItem_EnchantMaterial->SetStone(stone,
                                            PriceLook::ItemsNeededText(NeedMateiralValue, stone->index, stone->qtx));
}

// --- The attempt

void UpgradeCon_Reforge::Send(uint64_t equipment, uint64_t stone) {
    ReportUse("Item element_ReforgeClick");
    Game().networkMain->ItemReforgeTry(static_cast<int64_t>(equipment), static_cast<int64_t>(stone));
}

// The item stays for another attempt as long as CanWork allows one. The base class goes first, and
// it may already have emptied the slot, hence the check for null.
void UpgradeCon_Reforge::FinishSuccess() {
    UpgradeCon_Stone::FinishSuccess();
    if (!Equipment() || CanWork(*Equipment())) return;
    ToastWords(Refusal(*Equipment())); // that was the last step, so only the stone stays
    ClickEquipItem(0);
}
void UpgradeCon_Reforge::NetworkResult(int result, int detail) {
    // Finds the item by the unique of the attempt, not by the slot, which may hold something else
    // by now. It sets the step instead of adding to it, and returns false if the item is gone.
    const auto reforge = [this, detail] {
        const Item* item = tried ? Game().inventoryItems_New.Find(tried->unique) : nullptr;
        if (item) (*item)->_ForgeValue = detail;
        return item != nullptr;
    };
    // PlayOnStage may take over the whole answer, so it gets the function that applies the step.
    // If it declines, the step is applied below.
    if (PlayOnStage(result, reforge)) return;
    const bool isThere = result == SUCCESS ? reforge() : tried && Game().inventoryItems_New.Contains(tried->unique);
    // The step is already stored at this point, so leaving the panel early doesn't lose it.
    if (!b_BeingUpgrade) return Game().UpdateItem(); // the player has left the panel
    // Lower error numbers have a text that says why. From this one on no further attempt is possible, and the window
    // closes.
    const bool isHopeless = result >= ENUM_ALL_ERROR_ITEM_REFORGE_MATERIAL_COUNT;
    // An item that is gone closes the window even after a success. Errors are compared by number,
    // so the place of a code in the enumeration decides whether the player may go on.
    if (!isThere || isHopeless) {
        EndAttempt();
        ToastWords("UI.UICon.Item.Detail.Reforge.Error.1");
        return _parent->Close();
    }
    if (result != 0) return ShowRefusal(result);
    ShowSuccess(SoundType::속성_시도, SoundType::속성_성공);
}
