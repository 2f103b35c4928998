// The part of an item's details about the set that it belongs to: its pieces, and what wearing some of them gives.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"

class ItemDetailCon_Base;
class Text;

// A line with what a set gives for a certain number of worn pieces.
class SetInfo : public Component {
public:
    // SetIndex: a row of the table of sets; SetArr: the step of the set, of which step 0 needs one piece; worn: how
    // many of its pieces the player wears.
    void Set(int SetIndex, int SetArr, int worn);
    void SetOwn(); // shows the step that its layout names, as the line does by itself when it is shown
    void Active();
    void DeActive();
    void SetColor(const Color& color);

    int SetIndex = 0, SetArr = 0; // that step; SetIndex 0: the layout names none
    Ref<Text> Text_SetArr, Text_SetEffect;

    SetInfo() : Component(Steps::None) {}

protected:
    void Enabled() override {
        if (SetIndex != 0) SetOwn();
    }
};

class ItemDetailCon_SetInfo : public Component {
public:
    void Set(); // shows the set of the panel's item
    void Close();

    Ref<SceneObject> NoneSet, SetContent;
    Ref<Text> Text_SetName;
    List<Ref<Text>> Text_SetItemList_Name, Text_SetItemList_EquipPos;
    List<Ref<SetInfo>> SetInfos;
    Ref<ItemDetailCon_Base> _Parent;

    ItemDetailCon_SetInfo() : Component(Steps::None) {}

protected:
    void Created() override;

private:
    int ShowPieces(const List<int>& pieces); // returns how many of the pieces are worn
};
