// The part of UICon_Make that shows the chosen recipe: what it makes, what prevents it, and its materials.
#include "engine/TextTools.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "protocol/ItemQuality.h"
#include "protocol/enums/ItemKinds.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/framework/looks/Shortage.h"
#include "ui/inventory/UICon_MiniInven.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/ItemMarks.h"
#include "ui/make/ListItem_MakeItem.h"
#include "ui/make/Recipes.h"
#include "ui/make/UICon_Make.h"
#include "ui/shops/LimitTexts.h"

void UICon_Make::ClickListItem(const Ref<SceneObject>& row, int index) {
    const Recipe* recipe = Recipes::Find(index);
    if (!recipe) return;
    // A second click on the chosen recipe keeps the number and the materials, and only shows
    // everything afresh.
    if (index != iMakeIndex) {
        iMakeIndex = index;
        iMakeCount = 1;
        TempMaterialList.Clear();
        // Each slot starts with the first material that the recipe names for it, so the list has
        // exactly one entry per slot, in the recipe's order. A slot must therefore name at least
        // one material.
        for (const Dictionary<int, int>& slot : recipe->dic_MakeItemList) TempMaterialList.Add({slot.Keys()[0]});
        CloseMaterialPanels();
        // Comes after the list is filled, because it overwrites entries by their slot, and before
        // ShowRecipe, which draws them.
        PickOwned(*recipe);
    }
    ShowRecipe();
    if (const auto item = row->GetComponent<ListItem_MakeItem>()) {
        // The row may have been drawn when the bag held something else, so its shade is decided
        // anew.
        ShowPart(item->_Image_Filter, !Recipes::CanMake(*recipe));
        PutIntoRow(_Image_Selected->Object(), *row);
    }
    // Effects of an earlier order don't belong to the recipe that is now shown.
    HideResults();
}

// If several materials fit into a slot, chooses one that is in the bag.
void UICon_Make::PickOwned(const Recipe& recipe) {
    const auto isStack = [](int material) {
        // An item without a row in the table doesn't count as a stack.
        const auto* row = TextDataHolder::GetTextData_ItemInfo().Find(material);
        return row && LiesInStacks(row->iItem_BaseType);
    };
    for (int slot = 0; slot < recipe.dic_MakeItemList.Count(); ++slot)
        for (const auto& [material, number] : recipe.dic_MakeItemList[slot]) {
            const Recipes::Material needed = Recipes::Needed(material, number);
            // A material with a step must be there in the required state, enough for one making.
            // One without a step is chosen only if it lies in stacks, and then a single piece is
            // enough: with 1 in the bag and 5 needed it is still chosen, and FillSlot shows the
            // lack. Any other kind is left for the player to pick.
            const bool isHeld =
                needed.Step ? Recipes::Holds(needed, 1) : isStack(material) && Game().GetInvenItemCount(material) > 0;
            if (!isHeld) continue;
            const auto owned = Game().FindInvenItemIndex(material);
            // The icon and the name depend on whether the material is bound, so this is taken from
            // the item found in the bag; if none is found, it counts as unbound.
            TempMaterialList[slot] = {material, owned && owned->boundType};
            // The first one that fits wins, in the order in which the slot is walked. If none
            // does, the entry from ClickListItem stays.
            break;
        }
}
// The position in the result is the slot, so the order must stay that of TempMaterialList.
List<int> UICon_Make::ChosenItems() const {
    List<int> items;
    for (const ChosenMaterial& material : TempMaterialList) items.Add(material.Item);
    return items;
}

// "최상 100% · 상 95% · 하 85% 이하": how much of its stats equipment of each quality has. Some share a name.
static std::string StatsByQuality() {
    const auto nameOf = ItemLiveData_New::GetQulityStr;
    std::string text;
    for (int quality = BestQuality; quality <= WorstQuality; ++quality) {
        const std::string name = nameOf(quality);
        // Of neighbouring qualities with the same name only the first is written. It has the
        // highest number among them, as the text after it says.
        if (quality > BestQuality && name == nameOf(quality - 1)) continue;
        if (!text.empty()) text += BetweenFacts;
        text += name + " " + PercentText(PercentOfQuality(quality));
        // The next quality has the same name, so this percentage is an upper bound: if the last
        // three share a name and the first of them has 85%, the text ends with "85% 이하" and the
        // other two are skipped.
        if (name == nameOf(quality + 1)) text += " " + Words("SYSTEM.BASIC.LESS");
    }
    return text;
}

void UICon_Make::ShowRecipe() {
    // The caller must have made sure that iMakeIndex stands for a recipe; ClickListItem and
    // ValueUpdate do.
    const Recipe& recipe = *Recipes::Find(iMakeIndex);
    ShowPart(Obj_NoRecipe, false);
    ShowPart(RecipeCon, true);
    const int item = recipe.iMakeItem_SuccessIndex;
    Icon_ItemIcon->SetItemIcon(item, recipe.iMakeItem_SuccessBoundType, 0, enum_ItemIcon_Type::Craft);
    Icon_ItemIcon->_ItemMarks->HideWearMarks();
    Text_ItemName->SetText(Recipes::NameOf(recipe, item, recipe.Terms().Pieces));
    const auto* made = TextDataHolder::GetTextData_ItemInfo().Find(item);
    // Equipment of rank 0 and other items show no line about quality.
    ShowPart(Text_Quality, made && made->IsEquipment() && made->iItem_ItemRank > 0);
    Text_Quality->SetText(ReplaceAll(Words("UI.MAKE.QUALITY.STATS"), "<QUALITIES>", StatsByQuality()));
    // The order of these calls matters: ShowLimits sets iMakeMaxCount and UIUpdate sets
    // iSaveGoobs, and BeforeActive judges the buttons by both. Called sooner, it would use the
    // values of the recipe or number shown before.
    ShowLimits(recipe);
    // Goes through all rows and not just the slots of this recipe, so that rows left over from a
    // longer recipe are hidden.
    for (int slot = 0; slot < Material_List.Count(); ++slot) FillSlot(slot);
    UIUpdate(recipe);
    BeforeActive(recipe);
}

void UICon_Make::ShowLimits(const Recipe& recipe) {
    const int most = recipe.iMakeItem_LimitCount, made = Recipes::Made(recipe);
    const bool isLimited = recipe.iMakeItem_LimitUnit != Recipe::Unlimited;
    // This is the most for one order, whatever was made before; GetMaxCreateCount also takes into
    // account what is left. A limited recipe with a count of 0 is held only to MostAtOnce.
    iMakeMaxCount = isLimited && most > 0 ? std::min(most, MostAtOnce) : MostAtOnce;
    ShowPart(Text_Limit, isLimited);
    ShowPart(Text_LimitTime, isLimited && recipe.iMakeItem_EndData != 0);
    if (isLimited) {
        Text_Limit->SetText(LimitTexts::OfRecipe(recipe.iMakeItem_LimitUnit, made, most));
        TextColours::PaintNeed(Text_Limit, made < most);
        Text_LimitTime->SetText(UntilText(recipe.iMakeItem_EndData) + " " + Words("UI.MAKE.LIMIT.TIME.END"));
    }
    const std::string why = Recipes::WhyClosed(recipe);
    // One line serves two purposes: a reason why the recipe is closed takes the place of the
    // required level. An open recipe with level 0 shows neither.
    ShowPart(Text_LimitLevel, recipe.iLimitLevel >= 1 || !why.empty());
    Text_LimitLevel->SetText(why.empty() ? Recipes::FromLevel(recipe) : why);
    TextColours::PaintNeed(Text_LimitLevel, why.empty());
}

void UICon_Make::UIUpdate(const Recipe& recipe) {
    const MakingTerms terms = recipe.Terms();
    const int chance = terms.Success();
    Text_SuccessRate->SetText(Words("UI.UICon_Make.Probability") + TextData_ItemMakeInfo_New::GetSuccessRate(chance));
    ShowPart(Text_Failure, chance < MakingTerms::Certain);
    // The price of the whole order. Plus, WhyNot and Before rely on it, so this must run after
    // each change of iMakeCount.
    iSaveGoobs = terms.PriceOf(iMakeCount);
    PriceLook::ShowPrice(Text_Goods, iSaveGoobs, enum_CostType::Coin);
    SetUsable(Btn_Minus, iMakeCount > 1);
    SetUsable(Btn_Least->GetComponent<Image>(), iMakeCount > 1);
    Text_Value->SetText(ChosenText(iMakeCount));
    WriteText(_Text_MakeCnt, ChosenText(iMakeCount));
}

// --- Materials

void UICon_Make::FillSlot(int slot) {
    const Recipe& recipe = *Recipes::Find(iMakeIndex);
    ListItem_MakeMaterial& row = *Material_List[slot];
    // A row beyond the recipe's slots gets an empty ChosenMaterial, whose item 0 hides it. The
    // return below must come before the recipe is asked for that slot.
    const auto [material, isBound] = TempMaterialList.Has(slot) ? TempMaterialList[slot] : ChosenMaterial();
    ShowPart(Material_List[slot], material != 0);
    if (material == 0) return;
    const Recipes::Material needed = Recipes::Needed(material, recipe.dic_MakeItemList[slot][material]);
    // Judged for the whole order, so raising the number can shade a row that was clear before.
    const bool isEnough = Recipes::Holds(needed, iMakeCount);
    row.ItemIcon->SetItemIcon(material, isBound);
    row.ItemIcon->_ItemMarks->HideWearMarks();
    ShowPart(row._Image_Filter, !isEnough);
    // With a step, the text sets iMakeCount against how often the suitable items in the bag are
    // enough. Without one, it shows the pieces for all makings: 5 each, made 20 times, asks for
    // 100. That product is formed in 64 bits, so it can't overflow an int.
    if (needed.Step) {
        const int step = *needed.Step;
        // Step 0 is still a demand on the material, but has no words of its own in front.
        const std::string enhanced =
            step > 0 ? ReplaceAll(Words("UI.MAKE.MATERIAL.STEP"), "#", StepInText(step)) + BetweenFacts : "";
        PriceLook::ShowItemsNeeded(row.Text_Name, iMakeCount, material, Recipes::EnoughFor(needed),
                                   enhanced + OutOfText("{0}", "{1}") + Recipes::LeftOutNote(material, step));
    } else
        PriceLook::ShowItemsNeeded(row.Text_Name, int64_t{needed.Count} * iMakeCount, material);
    const auto* info = TextDataHolder::GetTextData_ItemInfo().Find(material);
    row.Text_Material_Name->SetText(info ? info->GetName(isBound) : "");
    // With a single possible material there is nothing to choose.
    ShowPart(row.Btn_TempMaterial, recipe.dic_MakeItemList[slot].Count() > 1);
}

void UICon_Make::MiniInvenOpen(int iSelectIndex) {
    if (!TempMaterialList.Has(iSelectIndex)) return;
    // The recipe is remembered as it is now, because the player picks only later, when another one
    // may be chosen.
    const auto fill = [this, recipe = iMakeIndex, iSelectIndex](enum_UICon kind) {
        const auto picker = UIManager::instance->Find<UICon_MiniInven>(kind);
        if (kind != enum_UICon::UICon_MiniInven || !picker) return;
        const auto picked = [this, recipe, iSelectIndex](const std::shared_ptr<ItemLiveData_New>& item) {
            // A pick for a recipe that is no longer chosen is dropped; its slot number would mean
            // something else in the new one.
            if (item && iMakeIndex == recipe) MaterialChange(iSelectIndex, *item);
        };
        picker->Open_For_MakeIndex(recipe, iSelectIndex, {this, picked},
                                   Game().GetItemUnique(TempMaterialList[iSelectIndex].Item));
    };
    UIManager::instance->UIOpen(enum_UICon::UICon_MiniInven, {this, fill});
}
void UICon_Make::MaterialChange(int slot, const ItemLiveData_New& item) {
    const Recipe& recipe = *Recipes::Find(iMakeIndex);
    // Refuses what the slot doesn't take. Without this, FillSlot and GetMaxCreateCount would look
    // for a number needed that the recipe doesn't have.
    if (!recipe.dic_MakeItemList[slot].Contains(item.index)) return;
    TempMaterialList[slot] = {item.index, item.boundType};
    FillSlot(slot);
    // UIUpdate isn't needed, as chance and price depend on the recipe and the number, not on the
    // material. The number stays too, even if the new material isn't enough for it; the button
    // then gives the reason.
    BeforeActive(recipe);
}

void UICon_Make::ClickMaterialList(const Ref<ListItem_MakeMaterial>& row) {
    if (row->_bIsOnUtill)
        row->ClickSelectArrow();
    else
        row->ClickNonSelectArrow();
}
void UICon_Make::CloseMaterialPanels() {
    // The same call that closes an open row in ClickMaterialList, made here for each row, whether
    // open or not.
    for (const Ref<ListItem_MakeMaterial>& row : Material_List) row->ClickSelectArrow();
}

// --- Whether it can be made

std::string UICon_Make::WhyNotByRecipe(const Recipe& recipe) const {
    // Reasons in the recipe itself come first: while it can't be made anyway, a lack of materials
    // would be the less useful thing to say.
    if (std::string why = Recipes::WhyNot(recipe); !why.empty()) return why;
    return MaterialItem_InvenCntCheck(recipe) ? "" : Words("UI.UpgradeMultiCon.Material.Lack");
}
std::string UICon_Make::WhyNotInBag(const Recipe& recipe) const {
    if (IsTooHeavy(recipe)) return Words("UI.MAKE.ERROR.MSG1");
    const bool bInvenCntCheck = Game().CheckItemUseInventoryCnt_New(recipe.iMakeItem_SuccessIndex, iMakeCount);
    return bInvenCntCheck ? "" : Words("SYSTEM.ERROR.BuyError_1");
}
std::string UICon_Make::WhyNot(const Recipe& recipe) const {
    // The first reason found is the only one told, both by the button and by the message in
    // Before. Money comes last and is compared with iSaveGoobs, which must fit the current number.
    if (std::string why = WhyNotByRecipe(recipe); !why.empty()) return why;
    if (std::string why = WhyNotInBag(recipe); !why.empty()) return why;
    if (Game().money >= iSaveGoobs) return "";
    return ShortageText(enum_CostType::Coin, iSaveGoobs, "SYSTEM.ERROR.BuyError_2");
}
void UICon_Make::BeforeActive(const Recipe& recipe) {
    ShowButtons(recipe);
    if (!WhyNotByRecipe(recipe).empty()) return; // these reasons are shown in the window
    // A lack of money gives no message here; it only makes the button unusable, through
    // ShowButtons.
    if (const std::string why = WhyNotInBag(recipe); !why.empty()) GameScreen::Toast(why);
}
void UICon_Make::ShowMeans() {
    infinitScroll->RefreshListItem(true);
    const Recipe* recipe = Recipes::Find(iMakeIndex);
    if (!recipe) return;
    // Renews iMakeMaxCount before ShowButtons reads it. ShowButtons is called instead of
    // BeforeActive, so that a mere refresh brings up no message about a full bag.
    ShowLimits(*recipe);
    for (int slot = 0; slot < Material_List.Count(); ++slot) FillSlot(slot);
    ShowButtons(*recipe);
}
void UICon_Make::ShowButtons(const Recipe& recipe) {
    // A press on a pale button says that this is the most.
    const bool canMakeMore = Recipes::HasLevel(recipe) && iMakeCount < GetMaxCreateCount(recipe);
    // GetMaxCreateCount gives at least 1, so with one chosen and materials for none, 1 < 1 is
    // false and the buttons are pale.
    for (const Ref<Button>& button : {Btn_Plus, Btn_PlusTen}) SetLit(button->GetComponent<Image>(), canMakeMore);
    SetLit(Btn_Most->GetComponent<Image>(), canMakeMore);
    const std::string why = WhyNot(recipe);
    SetUsable(Btn_Before, why.empty());
    // The reason is handed to the button, so that it can tell the player why it doesn't work.
    if (!why.empty()) Btn_Before->SetWhyDead(why);
}
