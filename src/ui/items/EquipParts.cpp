/*
 * Shows and dresses the figures of characters, collects the worn items and handles the choice of a
 * worn cell. ShowOwnFigure shows the figure of the present look if the window holds it and
 * requests it otherwise; the window's callback then hands it to KeepFigure, which stores and shows
 * it. The dictionaries of figures belong to the windows, while the equipment set and its items are
 * read from the game state on each call.
 */
#include "ui/items/EquipParts.h"

#include "art/field/FigureArt.h"
#include "engine/ui/Button.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/world/Skeleton.h"
#include "game/items/ItemLiveData_New.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_AwakeTrans.h"
#include "ui/framework/UIManager.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/ListItem_Item_S.h"
#include "ui/items/ShowFuntion.h"
#include "ui/items/UICon_Item_Detail.h"
#include "ui/items/detail/ItemDetailCon_Base.h"
#include "ui/items/detail/ItemDetailCon_Button.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

std::string OwnFigureName() {
    return UIManager::instance->GetCharSpineName(CharacterType::YOU, Game().MyOriginPcIndex());
}
void DressFigure(const Ref<SceneObject>& figure, const Ref<PC>& player) {
    const Ref<Skeleton> shown = figure ? figure->GetComponentInChildren<Skeleton>(true) : nullptr;
    if (!shown || !player) return;
    // Without transform data, row 0 is looked up. If the table has no row for the index, the
    // figure is dressed with an empty effect name.
    const int awakening = player->transformInfo ? player->transformInfo->i32AwakeTransIndex : 0;
    const auto* row = TextDataHolder::GetTextData_AwakeTrans().m_dicTextData_AwakeTrans.Get(awakening);
    shown->Show(PictureOfHero(shown->Art, player->worn, row ? row->_str_EffectName_Awakeing_NotEnd : ""));
}
void ShowFigure(const OwnFigures& figures, const std::string& name) {
    // A name that isn't loaded hides all the figures, so the old look doesn't stay while the new
    // one is on its way.
    for (const auto& [key, figure] : figures) ShowPart(figure, key == name);
    DressFigure(figures.Get(name), OwnCharacter());
}
void ShowOwnFigure(const OwnFigures& figures, const Ref<SceneObject>& parent, Dele_GetSpine_Cor arrived) {
    const std::string name = OwnFigureName();
    ShowFigure(figures, name);
    if (!figures.Contains(name)) UIManager::instance->GetSpine(name, parent, std::move(arrived));
}
void KeepFigure(OwnFigures& figures, const std::string& name, const Ref<SceneObject>& figure) {
    if (!figure) return;
    // ShowOwnFigure asks again as long as the figure isn't kept, so two can arrive. The first
    // stays, and the second must not stand beside it.
    if (figures.Contains(name))
        SceneObject::Destroy(figure); // it was asked for twice
    else
        figures.Add(name, figure);
    ShowFigure(figures, name);
}

void DockAt(RectTransform& window, const RectTransform& place) {
    // Comes first because anchors and position are relative to the parent. The world position kept
    // here is overwritten by the lines below.
    window.Object().SetParent(place.Object().Parent(), Keep::World);
    window.SetAnchors(place.AnchorMin(), place.AnchorMax());
    window.SetAnchoredPosition(place.AnchoredPosition());
    window.SetSizeOverAnchors(place.SizeOverAnchors());
}

Dictionary<int, std::shared_ptr<ItemLiveData_New>> WornByPlace() {
    Dictionary<int, std::shared_ptr<ItemLiveData_New>> worn;
    // A place whose item is not in the inventory gets no entry, just like an empty one.
    if (const auto* set = Game().equipedSet_New.Find(Game().applyingItemSet))
        for (const auto& [unique, place] : *set)
            if (const auto item = Game().inventoryItems_New.Get(unique)) worn.Set(ToInt(place), item);
    return worn;
}

static Ref<UICon_Item_Detail> DetailWindow() {
    return UIManager::instance->Find<UICon_Item_Detail>(enum_UICon::UICon_Item_Detail);
}
bool ChooseWorn(const Ref<ListItem_Item_S>& cell) {
    // The cell must hold an item, so callers deal with empty cells before.
    const auto& item = cell->itemIcon->LiveData;
    ShowFuntion_Inven(&cell->Object(), item->unique);
    // UseByPress is true when the press went to the open details. Turned round, true tells the
    // caller to open them.
    return !UseByPress(item->unique, enum_UICon_Item_DetailOpenType::Inventory_Equip);
}
void ChooseNothing() {
    DropTag();
    if (Ref<UICon_Item_Detail> window = DetailWindow(); window && window->Object().ActiveSelf()) window->Close();
}
