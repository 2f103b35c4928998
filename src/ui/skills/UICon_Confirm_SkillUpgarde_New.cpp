/*
 * Puts a question to the player before a held skill is raised by one level, and reports the answer
 * through a delegate. ConfirmSkillUpgarde looks up the skill, its table row and a material, keeps
 * them in members and fills the labels. A change of material goes through the mini inventory and
 * returns to SetMaterialItemIcon, which replaces the material and writes its chances. Both buttons
 * end in Process, which closes the window and then answers no at once or puts a payment dialog
 * before the yes. The steps after the start rely on textdata, _SkillIndex and _itemUnique, so
 * ConfirmSkillUpgarde has to fill them first.
 */
#include "ui/skills/UICon_Confirm_SkillUpgarde_New.h"

#include "engine/ClassInfo.h"
#include "engine/Log.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "game/records/Skills.h"
#include "game/rules/HeldSkills.h"
#include "game/texts/CountTexts.h"
#include "game/texts/SkillText.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "protocol/KnownNumbers.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/EffectTexts.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "tables/combat/TextData_SkillUpgradeInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/FollowingText.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/inventory/UICon_MiniInven.h"
#include "ui/items/ItemIcon_New.h"

COMPONENT(UICon_Confirm_SkillUpgarde_New, UICon,
          FIELDS(_itemIcon_Skill, _itemIcon_Material, _Obj_Material_Change, _Text_Title, _Text_Content1, _Text_Content2,
                 _Text_Confirm, _Image_Sprite_Button_Confirm, _Text_TrySkillName, _Text_TryMaterialName,
                 _Text_Level_Before, _Text_Level_After, _Text_Price, Text_StonesHeld, Text_MoneyHeld, EffectKey,
                 EffectBefore, EffectAfter),
          ACTIONS(ClickConfirm, ClickCancle, ClickMaterical_Change))

static const _TextData_SkillUpgradeInfo* ChancesOf(const _TextData_SKillInfo_New& row) {
    // Searches by the skill and its present level, so the row describes the step to the next
    // level. It can be null, which callers have to check.
    return TextDataHolder::GetTextData_SkillUpgradeInfo().GetPerposeSkillUpgradeData(row.iSkill_Index,
                                                                                     row.iSkill_Level);
}

// What can come of it with that stone.
static std::string ChancesText(const _TextData_SKillInfo_New& row, int stone) {
    // Tested before the table, so this stone gets its text even when the skill has no row of
    // chances.
    if (stone == KnownItem::SureSkillStone) return Words("UI.SKILLUPGRADE.SUCCESS");
    const _TextData_SkillUpgradeInfo* chances = ChancesOf(row);
    if (!chances) return Words("UI.SKILLUPGRADE.PERCENTAGE");
    std::string text = Words("UI.SKILLUPGRADE.REINFORCE");
    const auto now = chances->Chances();
    // Each sign in the text stands for one outcome. The table's numbers are divided by 100 first:
    // a stored 2550 goes into the text as 25.5.
    const std::pair<const char*, double> places[] = {{"@", now.fSuccessPer}, {"#", now.fKeepPer}, {"$", now.fFaildPer}};
    for (const auto& [place, percent] : places) text = ChanceInText(text, place, percent / 100, {.Most = 3});
    return text;
}

// Ends an attempt that can't go on. The delegate isn't called, so the caller of the window gets no
// answer in this case.
void UICon_Confirm_SkillUpgarde_New::Refuse(const char* key) {
    Close();
    ToastWords(key);
}

void UICon_Confirm_SkillUpgarde_New::ConfirmSkillUpgarde(Dele_Confirm_SkillUpgarde dele_Confirm_SkillUpgarde,
                                                         int iSkillIndex, uint64_t itemUnique,
                                                         const QuestionTexts& texts) {
    const std::shared_ptr<SkillData> held = HeldSkills::Find(iSkillIndex);
    if (!held) return Refuse("UI.SKILLUPGRADE.ERROR.MSG1");
    textdata = HeldSkills::Row(iSkillIndex);
    if (!textdata) return Refuse("UI.SKILLUPGRADE.ERROR.MSG2");
    const List<uint64_t> materials =
        TextDataHolder::GetTextData_SKillInfo().Get_UpgradeAbleUnique(textdata->iSkill_Index);
    // Having no material counts as a no: the delegate gets false and 0 for the item. The parameter
    // is used here because the member is not set until the checks below have passed.
    if (materials.Empty()) {
        Close();
        if (dele_Confirm_SkillUpgarde) dele_Confirm_SkillUpgarde(false, iSkillIndex, 0);
        return;
    }
    // The wished item is taken if it can raise the skill; otherwise, as with 0 for no wish, the
    // first of the list stands in.
    const std::shared_ptr<ItemLiveData_New> material =
        Game().inventoryItems_New.Get(materials.Contains(itemUnique) ? itemUnique : materials[0]);
    if (!material) return Refuse("UI.SKILLUPGRADE.ERROR.MSG3");

    // From here on the members change. ShowMaterial and SetPriceText read textdata, so they can't
    // run before the checks above.
    _dele_Confirm_SkillUpgarde = dele_Confirm_SkillUpgarde;
    _SkillIndex = iSkillIndex;
    _itemIcon_Skill->SetSkill(iSkillIndex, 0);
    // With a single material there is nothing to change to, so the part for changing it stays
    // hidden.
    ShowPart(_Obj_Material_Change, materials.Count() > 1);
    ShowMaterial(*material);
    SetPriceText();
    _Text_Title->SetText(texts.Title);
    _Text_Content1->SetText(texts.Content);
    _Text_Content2->SetText(texts.Notes); // stands in place of the chances until the player changes the material
    _Text_Confirm->SetText(texts.Yes);
    _Image_Sprite_Button_Confirm->SetSprite(UIManager::instance->GetSprite("UI_Btn2", AtlasType::BundleUIAtlas));
    const std::string level = Words("UI.BASIC.SKILLWORD");
    _Text_Level_Before->SetText(SkillLevelText(held->iSkillLevel) + level);
    _Text_Level_After->SetText(SkillLevelText(held->iSkillLevel + 1) + level);
    _Text_TrySkillName->SetText(TextColours::InColourOfRank(textdata->iSkill_Grade, textdata->Skill_Name));
    // SetEffectText comes after Open because it can refuse and close the window. In the other
    // order, Open would show the window again after the refusal.
    Open();
    SetEffectText();
}
void UICon_Confirm_SkillUpgarde_New::Open() {
    UICon::Open();
    InitUI();
}
void UICon_Confirm_SkillUpgarde_New::Process(bool bConfirm) {
    Close();
    // The delegate, the skill and the stone are copied into the callback below. The payment can
    // finish after this window has closed or been filled for another skill, and still answers for
    // the one that was confirmed.
    const Dele_Confirm_SkillUpgarde answer = _dele_Confirm_SkillUpgarde;
    if (!answer) return;
    if (!bConfirm) return answer(false, _SkillIndex, _itemUnique);
    const _TextData_SkillUpgradeInfo* chances = ChancesOf(*textdata);
    // Without a row of chances the price passed on is 0. The yes is given from the dialog's
    // callback, not from here.
    Dialogs::Pay(chances ? chances->iPrice : 0, enum_CostType::Coin,
                 [answer, skill = _SkillIndex, stone = _itemUnique] { answer(true, skill, stone); });
}

// --- The material

void UICon_Confirm_SkillUpgarde_New::ShowMaterial(const ItemLiveData_New& item) {
    // Process later reports this number, so it has to change together with the icon and the name.
    _itemUnique = item.unique;
    _itemIcon_Material->SetItemIcon(item.index, item.boundType);
    PriceLook::ShowItemsNeeded(Text_StonesHeld, 1, item.index, item.qtx);
    const _TextData_ItemInfo_New* row = TextDataHolder::GetTextData_ItemInfo().Find(item.index);
    // The colour follows the skill's grade, which is why textdata must be set by now. An item
    // without a table row gets an empty name.
    _Text_TryMaterialName->SetText(
        row ? TextColours::InColourOfRank(textdata->iSkill_Grade, row->GetName(item.boundType)) : "");
}
// Looks the item up again by its unique number, since the stock may have changed while the picker
// was open. If it is gone, used up or not fit for this skill, the former material stays.
void UICon_Confirm_SkillUpgarde_New::SetMaterialItemIcon(const std::shared_ptr<ItemLiveData_New>& item) {
    const auto held = item ? Game().inventoryItems_New.Get(item->unique) : nullptr;
    const bool canRaise =
        held && held->qtx > 0 &&
        TextDataHolder::GetTextData_SKillInfo().Get_UpgradeAbleUnique(_SkillIndex).Contains(held->unique);
    if (!canRaise) return;
    ShowMaterial(*held);
    // Reads the item from the material icon, so it has to follow ShowMaterial.
    SetPercentText();
}

// Only opens the picker; AfterMiniInven is the callback that fills it with stones.
void UICon_Confirm_SkillUpgarde_New::ClickMaterical_Change() {
    UIManager::instance->UIOpen(enum_UICon::UICon_MiniInven, {this, &UICon_Confirm_SkillUpgarde_New::AfterMiniInven});
}
void UICon_Confirm_SkillUpgarde_New::AfterMiniInven(enum_UICon kind) {
    if (kind != enum_UICon::UICon_MiniInven) return;
    // Asked anew, because the materials found when the window opened may no longer be held. With
    // none left the question has no sense, and the window closes.
    const List<uint64_t> stones = TextDataHolder::GetTextData_SKillInfo().Get_UpgradeAbleUnique(_SkillIndex);
    if (stones.Empty()) return Close();
    const auto change = [this](const std::shared_ptr<ItemLiveData_New>& stone) {
        SetMaterialItemIcon(stone);
        if (!ChancesOf(*textdata)) Close();
    };
    // Lets the picker show the chances for each stone before one is chosen. It keeps its own copy
    // of the pointer to the skill's row.
    const auto explain = [skill = textdata](const _TextData_ItemInfo_New& stone, int) {
        return UseNote{.Effect = ChancesText(*skill, stone.iItem_Index), .Amounts = {}};
    };
    if (const auto picker = UIManager::instance->Find<UICon_MiniInven>(kind))
        picker->Open_For_Unique(stones, {this, change}, explain);
}

// --- What it brings and costs

void UICon_Confirm_SkillUpgarde_New::SetPercentText() {
    const _TextData_ItemInfo_New* material = _itemIcon_Material->itemInfo;
    _Text_Content2->SetText(material ? ChancesText(*textdata, material->iItem_Index) : "");
}
void UICon_Confirm_SkillUpgarde_New::SetPriceText() {
    constexpr enum_CostType Currency = enum_CostType::Coin;
    if (const _TextData_SkillUpgradeInfo* chances = ChancesOf(*textdata))
        PriceLook::ShowPrice(_Text_Price, chances->iPrice, Currency);
    // The text is given as a function so that it can be made again when the coins change. Currency
    // is a constant, so the function needs no capture and doesn't depend on this window.
    ShowFollowing(Text_MoneyHeld, Refresh::Coins, [] {
        UIManager& windows = *UIManager::instance;
        return MoneyText(windows.GetName_Held(Currency),
                         PriceLook::HeldText(windows.GetValueOfPriceType(Currency), Currency));
    });
}

void UICon_Confirm_SkillUpgarde_New::SetEffectText() {
    const int skill = textdata->iSkill_Index, level = textdata->iSkill_Level;
    // Both levels need a row to be compared. The second check also stops a skill that already
    // stands at the last level of the table.
    if (!TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(skill, level))
        return Refuse("UI.SKILLUPGRADE.ERROR.MSG4");
    if (!TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(skill, level + 1))
        return Refuse("UI.SKILLUPGRADE.ERROR.MSG5");
    // An effect found at one level only keeps 0 for the other: 10 before and 12 after gives (10,
    // 12), while one that is new at the next level with 5 gives (0, 5).
    Dictionary<int, std::pair<double, double>> effects; // by effect: its value before and after
    for (const auto& effect : TextDataHolder::GetTextData_SKillInfo().GetSkillEffecive_New(skill, level))
        effects.Ensure(effect.Key).first = effect.Value;
    for (const auto& effect : TextDataHolder::GetTextData_SKillInfo().GetSkillEffecive_New(skill, level + 1))
        effects.Ensure(effect.Key).second = effect.Value;
    // Hides the lines left from an earlier skill, which may have had more effects than this one.
    for (const List<Ref<Text>>* labels : {&EffectKey, &EffectBefore, &EffectAfter})
        for (const Ref<Text>& label : *labels) ShowPart(label, false);
    int line = 0;
    for (const auto& [key, values] : effects) {
        const auto [before, after] = values;
        if (before == after) continue;
        // The three lists are filled separately and can differ in length, so each is checked. The
        // lines already written stay visible.
        if (!EffectKey.Has(line) || !EffectBefore.Has(line) || !EffectAfter.Has(line))
            return Log::Error(" 필요한 텍스트가 모자랍니다");
        ShowEffect(line, key, before, after);
        ++line;
    }
}
// The caller has checked that the three lists have this line, and passes only values that differ.
// Red therefore means that the effect falls.
void UICon_Confirm_SkillUpgarde_New::ShowEffect(int line, int effect, double before, double after) {
    for (const Ref<Text>& label : {EffectKey[line], EffectBefore[line], EffectAfter[line]}) ShowPart(label, true);
    const Skill_Option_Harvolen kind{effect};
    EffectKey[line]->SetText(TextData_SKillInfo::GetSkillEfect_Stat(kind));
    EffectBefore[line]->SetText(EffectValueText(kind, before));
    EffectAfter[line]->SetText(EffectValueText(kind, after));
    TextColours::SetTextColor(after > before ? enum_TextColor::Yellow : enum_TextColor::Red, EffectAfter[line]);
}
