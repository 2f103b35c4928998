// Paints a row of tabs: the label of the chosen tab becomes yellow and its mark is shown; all others become grey,
// without a mark. A few windows use white instead of these colours.
//
//     PaintTabs(Text_MainTab, Obj_MainTabSelected, iMainTab);
//
// What tells the chosen tab from the others, in all windows, is in PaintTab. Windows whose tabs are components of their
// own call it for each.
//
// What a press on a tab does is the window's own matter. What it shall do in all windows belongs in PaintTab, too,
// which meets each tab before it can be pressed: its Button is the nearest one above the label, and handlers that are
// added to OnClick run after that of the window.
//
// TurnFoldArrow turns the arrow beside whatever unfolds, such as a tab with others below it, and ShowSortArrow shows
// which column sorts a list.
//
// Windows that build their tabs by code add missing ones with UIManager::CheckAndCreateTab; see also RowPool.h.
#pragma once

#include "engine/Containers.h"
#include "engine/Math.h"
#include "engine/Ref.h"
#include "protocol/enums/Interface.h"

class Image;
class SceneObject;
class Text;

inline constexpr enum_TextColor ChosenTab = enum_TextColor::Yellow, OtherTab = enum_TextColor::Gray;

// One tab. If the background below its label is "Tab_Off", it gets "Tab_On" while it is chosen. Null as a colour leaves
// the label its own.
void PaintTab(const Ref<Text>& label, bool isChosen, enum_TextColor chosenColor = ChosenTab,
              enum_TextColor otherColor = OtherTab);

// There may be more marks than labels, or fewer. When `chosen` is outside of the lists, no tab is chosen.
void PaintTabs(const List<Ref<Text>>& labels, const List<Ref<SceneObject>>& marks, int chosen,
               enum_TextColor chosenColor = ChosenTab, enum_TextColor otherColor = OtherTab);
// The same for marks that are pictures or other components.
template <typename Part>
void PaintTabs(const List<Ref<Text>>& labels, const List<Ref<Part>>& marks, int chosen,
               enum_TextColor chosenColor = ChosenTab, enum_TextColor otherColor = OtherTab) {
    List<Ref<SceneObject>> objects;
    for (const Ref<Part>& mark : marks) objects.Add(mark ? &mark->Object() : nullptr);
    PaintTabs(labels, objects, chosen, chosenColor, otherColor);
}

// For tabs whose labels never change, as in the older windows: their classes know only the marks. The label of each tab
// is the text beside its mark, and keeps its colour.
void PaintTabs(const List<Ref<SceneObject>>& marks, int chosen);

// The arrow beside a header, in all windows and on the main screen: it points down while the rows below it are folded,
// and up while they are shown. seconds: how long it takes to turn; without them it points there at once.
void TurnFoldArrow(const Ref<SceneObject>& arrow, bool isUnfolded, float seconds = 0);

// The arrow in the heading of a column by which a list can be sorted, in all windows: bright while it is. isTurned: the
// arrow points the other way round, as for the reversed order. pale: its colour while something else sorts the list.
void ShowSortArrow(const Ref<Image>& arrow, bool sortsList, bool isTurned, const Color& pale = Color::Gray);
