/*
 * Fills the cells of the goblin jar's window and passes presses on to that window. One class
 * serves three lists, and enum_Type, set with the content, decides whether a press puts an item in
 * or takes it out. Both ways of filling a cell go through SetItem, which clears what the cell
 * showed before. The small second class here only lights up or greys a requirement.
 */
#include "ui/draws/ListItem_AlchemyList.h"

#include "engine/ClassInfo.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/CountTexts.h"
#include "protocol/enums/Items.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/draws/ListItem_AlchemyEssential.h"
#include "ui/draws/UICon_Alchemy.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UIManager.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/UICon_Item_Detail.h"

COMPONENT(ListItem_AlchemyList, ListItem, FIELDS(_ItemIcon, _ImageContents, _Image_Time, _Text_Prop),
          ACTIONS(ClickListItem))
COMPONENT(ListItem_AlchemyEssential, Component, FIELDS(Text_Essential, Image_Check, _Image_Box), ACTIONS())

static Ref<UICon_Alchemy> AlchemyWindow() {
    return UIManager::instance->Find<UICon_Alchemy>(enum_UICon::UICon_Alchemy);
}

void ListItem_AlchemyList::SetItem(const std::shared_ptr<ItemLiveData_New>& item, enum_AlchemyListType Type) {
    enum_Type = Type;
    // Only the list to choose from makes this image transparent; results and items in the jar show
    // it in full.
    _ImageContents->SetColor(_ImageContents->GetColor().WithAlpha(Type == enum_AlchemyListType::ListItem ? 0 : 1));
    ShowWithBox(_Text_Prop, false);
    _ItemIcon->Init();
    if (item) _ItemIcon->SetItemIcon(item);
    ShowPart(_ItemIcon, item != nullptr);
}
void ListItem_AlchemyList::SetExpectationItem(int _iIndex, bool _bBoundType, float prop) {
    // Empties the cell and hides the old chance first, so index 0 can simply return.
    SetItem(nullptr, enum_AlchemyListType::Expectation);
    if (_iIndex == 0) return;
    _ItemIcon->SetOffered(_iIndex, _bBoundType);
    ShowPart(_ItemIcon, true);
    _Text_Prop->SetText(ChanceText(prop, {.Most = 1, .All = true}));
    // A chance of 0 is still shown; only one below 0, such as -1, hides the text with its box.
    ShowWithBox(_Text_Prop, prop >= 0);
}

void ListItem_AlchemyList::ClickListItem() {
    const auto window = AlchemyWindow();
    // A cell without live data ignores presses, as does one whose window isn't found.
    if (!window || !_ItemIcon->LiveData) return;
    if (enum_Type == enum_AlchemyListType::ListItem)
        window->ChooseMaterial(_ItemIcon->LiveData);
    else
        window->RemoveMatterItem(_ItemIcon->LiveData);
}
void ListItem_AlchemyList::OpenDetail() {
    constexpr auto Info = enum_UICon_Item_DetailOpenType::BaseInfo;
    // A real item is preferred, since its details can differ from the table; otherwise index and
    // binding describe the piece.
    if (_ItemIcon->LiveData)
        UIManager::instance->UIOpen_AlchemyDetailItem_liveData(_ItemIcon->LiveData, Info);
    else if (_ItemIcon->itemInfo)
        UIManager::instance->UIOpen_AlchemyDetailItem_Index(_ItemIcon->index, _ItemIcon->boundType, Info);
}
void ListItem_AlchemyList::ShowItemDetail() {
    const auto window = AlchemyWindow();
    const auto details = UIManager::instance->Find<UICon_Item_Detail>(enum_UICon::UICon_Item_Detail);
    if (window && details && _ItemIcon->itemInfo) window->PlaceDetails(*details, *this);
}

void ListItem_AlchemyEssential::Light(bool isEnough) {
    Text_Essential->SetColor(isEnough ? Color::White : Color::Gray);
    SetGrey(_Image_Box, !isEnough);
    ShowPart(Image_Check, isEnough);
}
