// The older list of buffs: a tab for those that run out and one for lasting ones. Its rows tell no more than the layout
// says, and nothing changes them while it is open.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class BuffDetailUIContainer;
class ListItem_Buff;

class BuffListUIContainer : public Component {
public:
    void Open(); // at the first tab
    void Close() { Object().SetActive(false); }
    void ReSet();
    void BuffTab(int tab);
    void RemoveBuffListItem(int sid);
    void RemoveBuJeogListItem(int bid);

    List<Ref<SceneObject>> Image_Tab; // marks of the tabs
    Ref<ListItem_Buff> ListItem_Buff_;
    Ref<SceneObject> RectTransform; // holds the rows
    Ref<BuffDetailUIContainer> BuffDetailUIContainer_;
    Ref<SceneObject> ListItem_Buff_Dogam, ListItem_Buff_SuJib, ListItem_Buff_MunpaBuff, ListItem_Buff_EightStone,
        ListItem_Buff_PKRank, ListItem_Buff_Tendency, ListItem_Buff_SinSuSuJib;
    Ref<ListItem_Buff> ListItem_Buff_SinSu, ListItem_Buff_WorldCastle, ListItem_Buff_Relic;

    BuffListUIContainer() : Component(Steps::None) {}

private:
    using Rows = Dictionary<int, Ref<ListItem_Buff>>; // they are kept and shown again
    void ShowRow(Rows& rows, int key);
    void SetBuffListItem(int sid);
    void ShowLasting();
    void SetPassiveSkillListItem();

    int curTab = 0;
    Rows dicListItem_Buff, dicListItem_BuJeog, dicListItem_Passive;
};
