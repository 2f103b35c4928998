// The picture of an eight stone with the background of its grade, and a row or place that shows a stone.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/ListItem.h"

class Image;
class Text;
class _TextData_EightStoneInfo;

class EightStoneIcon : public Component {
public:
    void InitIcon(); // shows no stone
    void SetIcon(int id);
    // In the older window's list of stones that can be drawn again. There every grade has the background that glows,
    // which SetIcon only shows behind the best ones.
    void SetRedrawIcon(int _IconID); // does nothing for the stone that it already shows

    Ref<Image> Image_EightStone, Image_GradeBack;
    Ref<Image> ClassAniController; // glows behind the best grades
    int m_ESIconID = 0;

    EightStoneIcon() : Component(Steps::None) {}

private:
    void SetReIcon(); // shows the stone m_ESIconID
};

class ListItem_EightStone : public ListItem {
public:
    enum Effect { EquippedBlack, EquippedWhite, ReleasedWhite, ReleasedBlack, ChosenWhite, ChosenBlack };
    enum class Deed { Equipped, Released, Chosen };
    static Effect EffectOf(Deed deed, bool isBlack); // isBlack: on the black board

    void ListItemClear();
    void EquipActive(bool bActive);
    void FilterActive(bool bActive); // dims the row, since the player has no such stone
    bool IsDimmed() const;
    void EffOn(int index); // shows only this effect
    void EffOff(int index);
    void AllEffOff();
    void ClickListItem() override;

    // DataKey is the stone's id. These four are -1 in an empty row.
    int Arr = -1;                // its place in the list
    int iDir = -1;               // the stone's place: 0 to 15 over both boards in the list beside them, else 0 to 7
    int iType = -1, iGrade = -1; // the stone's board and grade, as in the table
    bool OpenType = false;       // a press doesn't mark it
    Ref<EightStoneIcon> Icon;
    Ref<Text> Text_Cnt, Text_Name;
    Ref<Image> Image_NameBG;
    Ref<SceneObject> iEquip, Filter, _obj_Badge_Parent_ListItem_EightStone;
    List<Ref<SceneObject>> ES_Effcts; // by Effect
};

const _TextData_EightStoneInfo* EightStoneRow(int stone); // null without one
