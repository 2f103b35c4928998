// A row with a monster or player that the search for targets has found.
#pragma once

#include "ui/framework/ListItem.h"

class Clickable;
class Text;
class TextRollingController;

class ListItem_Reserch : public ListItem {
public:
    void ListSetting(const std::string& name, float Distance, uint32_t unique, int order,
                     const Ref<Clickable>& clickable);
    void UpdateDistance(float Distance); // in tiles
    void OnClick();                      // makes it the player's target; a second press attacks
    void AttackerCheck();                // marks the row if this one has hit the player
    void TargetCheck();
    bool IsCurTarget() const;

    Ref<Text> Text_Order, Text_Name, Text_Distance;
    uint32_t uUnique = 0;
    Ref<Clickable> TargetClickable;
    Ref<SceneObject> _AttackerImage, _TargetImage, _Obj_Player;
    Ref<TextRollingController> rollingPlayer;
};
