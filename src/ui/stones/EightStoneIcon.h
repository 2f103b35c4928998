// The picture of an eight stone with the background of its grade, and a row or place that shows a stone.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/ListItem.h"

class Animator;
class Image;
class Text;
class _TextData_EightStoneInfo;

class EightStoneIcon : public Component {
public:
    void InitIcon(); // shows no stone
    void SetIcon(int id);
    // In the older window's list of stones that can be drawn again. There the background of every grade moves, which
    // SetIcon only shows behind the best ones.
    void SetRedrawIcon(int _IconID);

    Ref<Image> Image_EightStone, Image_GradeBack;
    Ref<Animator> ClassAniController; // the background that moves, behind the best grades

    EightStoneIcon() : Component(Steps::None) {}

private:
    void ShowMoving(int grade);
};

class ListItem_EightStone : public ListItem {
public:
    enum Effect { EquippedBlack, EquippedWhite, ReleasedWhite, ReleasedBlack, ChosenWhite, ChosenBlack };
    enum class Deed { Equipped, Released, Chosen };
    static Effect EffectOf(Deed deed, bool isBlack); // isBlack: on the black board

    void ListItemClear();
    void EquipActive(bool bActive);  // marks a stone that lies on a board
    void FilterActive(bool bActive); // dims the row, since the player has no such stone
    void EffOn(int index);           // shows only this effect
    void EffOff(int index);          // hides this one
    void AllEffOff();
    void ClickListItem() override;

    // DataKey is the stone's id.
    int Arr = -1;          // its place in the list; -1 in an empty row, and on the board
    bool OpenType = false; // a press doesn't mark it
    Ref<EightStoneIcon> Icon;
    Ref<Text> Text_Cnt, Text_Name;
    Ref<Image> Image_NameBG;
    Ref<SceneObject> iEquip, Filter, _obj_Badge_Parent_ListItem_EightStone;
    List<Ref<SceneObject>> ES_Effcts; // by Effect
};

const _TextData_EightStoneInfo* EightStoneRow(int stone); // null without one
