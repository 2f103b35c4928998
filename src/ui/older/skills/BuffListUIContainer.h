// The older list of buffs. One tab has the buffs that run out, the other one those that last. A press on a row shows
// its whole text beside the list.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class BuffDetailUIContainer;
class ListItem_Buff;
class Text;

class BuffListUIContainer : public Component {
public:
    void Open(); // shows the first tab
    void Close();
    enum Tab { Passing, Permanent };
    void BuffTab(int tab);      // tab: a value of Tab
    void ReSet();               // draws the tab anew after a buff has begun or ended
    void ClickLasting(int row); // row: a value of Lasting

    List<Ref<SceneObject>> Image_Tab; // mark the chosen tab
    Ref<ListItem_Buff> ListItem_Buff_;
    Ref<SceneObject> RectTransform; // holds the rows
    Ref<SceneObject> ListItem_Buff_Dogam, ListItem_Buff_MunpaBuff, ListItem_Buff_EightStone, ListItem_Buff_Tendency,
        ListItem_Buff_SinSuSuJib, ListItem_Buff_WorldCastle, ListItem_Buff_Relic;
    List<Ref<Text>> Text_Lasting; // what the effects of Lasting give, in one line
    Ref<BuffDetailUIContainer> BuffDetailUIContainer_;

    BuffListUIContainer() : Component(Steps::None) {}

private:
    using Rows = Dictionary<int, Ref<ListItem_Buff>>; // by what they show; they are kept and used again
    Ref<ListItem_Buff> ShowRow(Rows& rows, int key);
    void SetBuffListItem(int sid);
    // Sources of effects that last, by the numbers that their rows give to ClickLasting.
    enum Lasting { ItemBook, Clan, Stones, Standing, Guardians, WorldCastle, Relics, LastingOnes };
    void ShowLasting();
    struct LastingEffect {
        Ref<SceneObject> Row;
        std::string Gives;
    };
    std::array<LastingEffect, LastingOnes> lasting; // by Lasting, as they were shown last
    void SetPassiveSkillListItem();

    Rows dicListItem_Buff, stateRows, dicListItem_BuJeog, dicListItem_Passive;
    int curTab = Passing;
};
