// What the equipment window and the equipment half of the inventory have in common.
#pragma once

#include "engine/Containers.h"
#include "engine/Ref.h"
#include "ui/framework/Delegates.h"

class ListItem_Item_S;
class PC;
class RectTransform;

// The figures of the own character that a window has received, by name: one for each look it has had.
using OwnFigures = Dictionary<std::string, Ref<SceneObject>>;
std::string OwnFigureName();
// As it is dressed, with the glow of its awakening.
void DressFigure(const Ref<SceneObject>& figure, const Ref<PC>& player);
// Hides all but that one, which wears what the own character does.
void ShowFigure(const OwnFigures& figures, const std::string& name);
// Shows the present look. One that was never seen is asked for and comes later, by the call.
void ShowOwnFigure(const OwnFigures& figures, const Ref<SceneObject>& parent, Dele_GetSpine_Cor arrived);

// Moves a window into the place that another window keeps for it.
void DockAt(RectTransform& window, const RectTransform& place);

// Makes the item of a cell the chosen one. False when its details are shown already: then its button has been pressed,
// which wears it or takes it off.
bool ChooseWorn(const Ref<ListItem_Item_S>& cell);
void ChooseNothing(); // and closes the details
