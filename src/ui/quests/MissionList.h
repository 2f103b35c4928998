// What the panes of missions share: the player's missions of one kind in one list, those that can be claimed first and
// those that are over last.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class InfinitScroll;
class ListItem;
enum class MissionCon_Mission_enum_SubTap : int32_t;
enum class enum_Achievement_Type : int32_t;

class MissionList : public Component {
public:
    using Group = MissionCon_Mission_enum_SubTap; // of achievements; All for the other kinds

    virtual void Open(enum_Achievement_Type type, Group group);
    void AfterSetListItems(bool bNeedSort);
    void Sort_List_OnTextData_Missions();
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData);
    bool Check_Has_Reward() const;
    virtual void Set_AllRewardButton() {} // some leave it to their window

    void UpdateUI();                                                // they have changed
    void UpdateUI(int QuestIndex);                                  // one has come further
    virtual void UpdateAfterReward();                               // the list is made anew
    void On_Reward_process(int MissionIndex, int NextMissionIndex); // another takes its place; 0 none
    // The same for several that the server has paid by itself.
    void Reward_Process(const List<int>& iBeforeIndex, const List<int>& iAfterIndex);

    Ref<SceneObject> _Obj_NoneList;
    List<int> List_OnTextData_Missions; // as they are listed
    enum_Achievement_Type LastType{};
    Group LastSubTab{};

protected:
    MissionList() : Component(Steps::None) {}
    virtual const Ref<InfinitScroll>& Rows() const = 0;
    virtual void ShowIsEmpty(bool isEmpty);
};
