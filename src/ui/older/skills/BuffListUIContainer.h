// The older list of buffs: a tab for those that run out and one for lasting ones. A pressed row is told in full beside
// it.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class BuffDetailUIContainer;
class ListItem_Buff;
class Text;

class BuffListUIContainer : public Component {
public:
    void Open(); // at the first tab
    void Close() { Object().SetActive(false); }
    enum Tab { Passing, Permanent };
    void BuffTab(int tab);
    void ReSet();               // the same tab, after something has come or gone
    void ClickLasting(int row); // one of those that are always there

    List<Ref<SceneObject>> Image_Tab; // marks of the tabs
    Ref<ListItem_Buff> ListItem_Buff_;
    Ref<SceneObject> RectTransform; // holds the rows
    Ref<SceneObject> ListItem_Buff_Dogam, ListItem_Buff_MunpaBuff, ListItem_Buff_EightStone, ListItem_Buff_Tendency,
        ListItem_Buff_SinSuSuJib, ListItem_Buff_WorldCastle, ListItem_Buff_Relic;
    List<Ref<Text>> Text_Lasting; // what they give, or the first of it
    Ref<BuffDetailUIContainer> BuffDetailUIContainer_;

    BuffListUIContainer() : Component(Steps::None) {}

private:
    using Rows = Dictionary<int, Ref<ListItem_Buff>>; // they are kept and shown again
    Ref<ListItem_Buff> ShowRow(Rows& rows, int key);
    void SetBuffListItem(int sid);
    // What is always there, by the numbers that its rows hand to ClickLasting.
    enum Lasting { ItemBook, Clan, Stones, Standing, Guardians, WorldCastle, Relics, LastingOnes };
    std::array<Ref<SceneObject>, LastingOnes> LastingRows() const;
    void ShowLasting();
    struct LastingEffect {
        bool IsThere = false;
        std::string Gives;
    };
    std::array<LastingEffect, LastingOnes> lasting;
    void SetPassiveSkillListItem();

    Rows dicListItem_Buff, dicListItem_BuJeog, dicListItem_Passive;
    int curTab = Passing;
};
