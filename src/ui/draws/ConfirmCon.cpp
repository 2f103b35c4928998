/*
 * Shows a single entry of a redraw list, or a note in its place. SetInfo adjusts the selection in
 * the list and hands the row's DataKey to UpdateUI, which asks the RedrawPanel of that kind for
 * the entry. A missing panel and an unknown entry end the same way, with NoneList shown.
 */
#include "ui/draws/ConfirmCon.h"

#include "engine/ClassInfo.h"
#include "engine/template/Optional.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "ui/draws/RedrawPanel.h"
#include "ui/draws/RedrawWindows.h"
#include "ui/framework/OpenWindows.h"

COMPONENT(ConfirmCon, ListItem_Redraw, FIELDS(InnerCon, NoneList), ACTIONS())
COMPONENT(ZodiacConfirmCon, ConfirmCon, FIELDS(), ACTIONS())
// It has only what its stone needs.
OPTIONAL(ZodiacConfirmCon, NoneList, Image_Bg, Text_Effect, Text_EffectValue, Text_SelectionRedraw, Obj_Check,
         Image_Possession, Confirmation_Con, Close_Con)

void ConfirmCon::SetInfo(const Ref<ListItem>& row, ConfirmType type) {
    if (type == ConfirmType::Mapae && row) UIManager::instance->Select_ListItemT(&row->Object());
    if (type == ConfirmType::ZodiacStone) UIManager::instance->Select_ListItemT(nullptr);
    UpdateUI(row ? row->DataKey : 0, type);
}
void ConfirmCon::UpdateUI(int Index, ConfirmType type) {
    const auto panel = PartOf<RedrawPanel>(RedrawWindows::Of(type));
    const STRUCT_REDRAWINFO* entry = panel ? panel->EntryOf(Index) : nullptr;
    ShowPart(InnerCon, entry != nullptr);
    ShowPart(NoneList, !entry);
    if (entry) Show(panel, *entry, false);
}
void ZodiacConfirmCon::UpdateUI(int Index, ConfirmType type) {
    ConfirmCon::UpdateUI(Index, type);
    // The base class has just switched InnerCon, so its visibility tells whether an entry was
    // found. Before that call it would still tell about the previous one.
    Object().SetActive(IsShown(InnerCon));
}
