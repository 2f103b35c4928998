// Paints a row of tabs: the label of the chosen tab becomes yellow and its mark is shown; all others become grey,
// without a mark. A few windows use white instead of these colours.
//
//     PaintTabs(Text_MainTab, Obj_MainTabSelected, iMainTab);
//
// Windows that build their tabs by code add missing ones with UIManager::CheckAndCreateTab; see also RowPool.h.
#pragma once

#include "engine/Containers.h"
#include "engine/Ref.h"
#include "protocol/enums/Interface.h"

class SceneObject;
class Text;

// A tab with the background "Tab_Off" below its label gets "Tab_On" while it is chosen.
void DressTab(const Ref<Text>& label, bool isChosen);

// There may be more marks than labels, or fewer. When `chosen` is outside of the lists, no tab is chosen.
void PaintTabs(const List<Ref<Text>>& labels, const List<Ref<SceneObject>>& marks, int chosen,
               enum_TextColor chosenColor = enum_TextColor::Yellow, enum_TextColor otherColor = enum_TextColor::Gray);
// The same for marks that are pictures or other components.
template <typename Part>
void PaintTabs(const List<Ref<Text>>& labels, const List<Ref<Part>>& marks, int chosen,
               enum_TextColor chosenColor = enum_TextColor::Yellow, enum_TextColor otherColor = enum_TextColor::Gray) {
    List<Ref<SceneObject>> objects;
    for (const Ref<Part>& mark : marks) objects.Add(mark ? &mark->Object() : nullptr);
    PaintTabs(labels, objects, chosen, chosenColor, otherColor);
}
