// Functions that the equipment window and the character window share. Other windows that show a player's figure use
// those for figures, too.
#pragma once

#include "engine/Containers.h"
#include "engine/Ref.h"
#include "ui/framework/Delegates.h"

class ItemLiveData_New;
class ListItem_Item_S;
class PC;
class RectTransform;

// The figures of the own character that a window has loaded, by name. Each look of the character has its own figure.
using OwnFigures = Dictionary<std::string, Ref<SceneObject>>;
std::string OwnFigureName();
// Dresses the figure like that player, with the glow of his awakening.
void DressFigure(const Ref<SceneObject>& figure, const Ref<PC>& player);
// Shows only the figure with that name, dressed like the own character.
void ShowFigure(const OwnFigures& figures, const std::string& name);
// Shows the character as it looks now. If that figure isn't loaded yet, it is requested, and `arrived` gets it.
void ShowOwnFigure(const OwnFigures& figures, const Ref<SceneObject>& parent, Dele_GetSpine_Cor arrived);
// Keeps a figure that has arrived, and shows it. Nothing arrives if there is none for that name.
void KeepFigure(OwnFigures& figures, const std::string& name, const Ref<SceneObject>& figure);

// Moves a window into the place that another window leaves free for it.
void DockAt(RectTransform& window, const RectTransform& place);

// The items of the equipment set in use, by ItemEquipPos_New.
Dictionary<int, std::shared_ptr<ItemLiveData_New>> WornByPlace();

// Makes the item of a cell the chosen one. If its details are open already, their button for putting the item on or off
// is pressed instead, and the result is false.
bool ChooseWorn(const Ref<ListItem_Item_S>& cell);
void ChooseNothing(); // ends the choice and closes the details
