/*
 * Passes presses on the rows on to the making window, and runs the small panel in which a material
 * row leads to its sources. A recipe row hands over its key, a material row itself or its slot,
 * and the window decides what follows. What the panel offers is worked out anew each time it
 * opens, from the item that the row's icon has at that moment.
 */
#include "ui/make/ListItem_MakeItem.h"

#include "engine/ClassInfo.h"
#include "engine/TextTools.h"
#include "engine/template/Optional.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_LevelLimitInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/items/TextData_ItemSources.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/make/Recipes.h"
#include "ui/make/UICon_Make.h"

COMPONENT(ListItem_MakeItem, ListItem, FIELDS(ItemIcon, Text_Name, Text_Level, _Image_Filter), ACTIONS(ClickItem))
OPTIONAL(ListItem_MakeItem, Text_Level, _Image_Filter) // results have neither, and materials no level
COMPONENT(ListItem_MakeMaterial, ListItem_MakeItem,
          FIELDS(Text_Material_Name, Btn_TempMaterial, _Obj_UtillCon, _Image_Arrow_NonSelect, _Image_ExchageIcon,
                 _Image_MakeIcon, Text_Sources, Text_Market),
          ACTIONS(ClickListItem, ClickTempMaterial, ClickSelectArrow, ClickNonSelectArrow, ClickUtillIcon,
                  ClickMakeIcon))
COMPONENT(ListItem_MakeResult, ListItem_MakeItem, FIELDS(Text_Result, Text_Count, Text_More), ACTIONS())

static Ref<UICon_Make> Window() {
    // Looked up at each press. The callers use it without a check, so these presses need the
    // window to exist.
    return UIManager::instance->Find<UICon_Make>(enum_UICon::UICon_Make);
}

void ListItem_MakeItem::ClickItem() {
    // The key is the number of the recipe, which UICon_Make::SetListItem has put into the row.
    Window()->ClickListItem(&Object(), DataKey);
}

void ListItem_MakeMaterial::ClickListItem() {
    Window()->ClickMaterialList(this);
}
void ListItem_MakeMaterial::ClickTempMaterial() {
    Window()->MiniInvenOpen(Slot);
}
void ListItem_MakeMaterial::ClickSelectArrow() {
    ShowPanel(false);
}
void ListItem_MakeMaterial::Created() {
    // Taken while the panel is closed. ShowPanel reckons both of its states from this, so opening
    // and closing many times doesn't add up the shifts.
    const RectTransform& box = Text_Material_Name->Rectangle();
    usualName = {box.OffsetMin(), box.OffsetMax(), Text_Material_Name->FontSize()};
}
void ListItem_MakeMaterial::ShowPanel(bool isOpen) {
    _bIsOnUtill = isOpen;
    ShowPart(_Image_Arrow_NonSelect, !isOpen);
    ShowPart(_Obj_UtillCon, isOpen);
    // While the panel is open, the name has less room: it is written in two lines of smaller letters.
    constexpr float Narrower = 66, HigherEachWay = 5, Smaller = 4;
    // With 0 the usual layout comes back exactly. With 1 the right edge moves in by 66, the box
    // grows by 5 at the top and at the bottom, and letters of size 24 would become 20.
    const float change = isOpen ? 1 : 0;
    RectTransform& box = Text_Material_Name->Rectangle();
    box.SetOffsetMin(usualName.Min - Vector2{0, HigherEachWay} * change);
    box.SetOffsetMax(usualName.Max + Vector2{-Narrower, HigherEachWay} * change);
    Text_Material_Name->SetFontSize(usualName.Font - Smaller * change);
}
// The names of up to three monsters or shops that have the item. If none are known, the ways in which one can get it.
static std::string SourcesOf(int item) {
    constexpr int Most = 3;
    const auto* known = TextDataHolder::GetTextData_ItemAcquireInfo().m_dicTextData_ItemAcquireInfo.Get(item);
    // The item's own text has one way in each line, so it is split there and joined again as a
    // list.
    if (!known) return ListText(Split(TextDataHolder::GetTextData_ItemInfo().GetItem_GetType(item), "\n"));
    List<std::string> names;
    for (const auto& source : known->list_Item_Acquire) names.Add(source.Name());
    return ListText(names, Most);
}
// If the player's level is too low for the market, its button is pale and shows the level. A press on it says so.
void ListItem_MakeMaterial::ShowMarket() {
    constexpr int Market = ToInt(enum_UICon::UICon_Exchange);
    const TextData_LevelLimitInfo& levels = TextDataHolder::GetTextData_LevelLimitInfo();
    const bool isTooEarly = levels.UILevelLimitCheck(Market);
    const bool isTraded = TextDataHolder::GetTextData_ItemInfo().IsCanTradeItem(ItemIcon->index, ItemIcon->boundType);
    // There are three cases: an item that can't be traded has a pale button that takes no touches,
    // one that is only too early has a pale button that can be pressed, and otherwise it is lit.
    SetLit(_Image_ExchageIcon, isTraded && !isTooEarly);
    _Image_ExchageIcon->TakesTouches = isTraded;
    const std::string name = Words("TextData_ItemInfo.GetItem_GetType.2055.25");
    Text_Market->SetText(isTraded && isTooEarly ? name + " " + OpensAtText(levels.Dic_Resources.Get(Market)) : name);
}
void ListItem_MakeMaterial::ClickNonSelectArrow() {
    // Closing comes first, so that this row's panel stays open whatever the window closes.
    Window()->CloseMaterialPanels();
    ShowPanel(true);
    SetUsable(_Image_MakeIcon, Recipes::Of(ItemIcon->index) != nullptr);
    ShowMarket();
    Text_Sources->SetText(NamedText(Words("UI.Item.Detail.Acquire.Way"), SourcesOf(ItemIcon->index)));
}
void ListItem_MakeMaterial::ClickUtillIcon(int index) {
    if (const Ref<BaseScreenUI> screen = UIManager::instance->BaseScreenUI_) screen->UIOpen(index);
}
void ListItem_MakeMaterial::ClickMakeIcon() {
    // The recipe is looked up again, so a press for an item that no recipe makes does nothing.
    if (const auto* recipe = Recipes::Of(ItemIcon->index)) Window()->GoToRecipe(*recipe);
}
