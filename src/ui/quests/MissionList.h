// What all pages with missions have in common: a list of the player's missions of one kind. Those with a reward come
// first, finished ones last.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class InfinitScroll;
class ListItem;
enum class enum_Achievement_Type : int32_t;
enum class enum_InnerType : int32_t;

class MissionList : public Component {
public:
    virtual void Open(enum_Achievement_Type type, enum_InnerType group); // group None: all of this type
    void Test_Clear(); // for developers: empties the list on the screen until it is filled anew
    void AfterSetListItems(bool bNeedSort);
    void Sort_List_OnTextData_Missions();
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData);
    bool Check_Has_Reward() const;
    virtual void Set_AllRewardButton() {} // does nothing where the window has this button itself

    void UpdateUI();                  // the server has changed the missions
    void UpdateUI(int QuestIndex);    // this mission has made progress
    virtual void UpdateAfterReward(); // fills the list anew
    // a mission's reward is taken, and the next one of its chain replaces it; 0: there is none
    void On_Reward_process(int MissionIndex, int NextMissionIndex);
    // The same for missions whose rewards the server has given without being asked. nextOf: by mission, the one that
    // replaces it, or 0.
    void Reward_Process(const Dictionary<int, int>& nextOf);

    Ref<SceneObject> _Obj_NoneList;
    List<int> List_OnTextData_Missions; // in the order of the list
    enum_Achievement_Type LastType{};
    enum_InnerType LastSubTab{};

protected:
    MissionList() : Component(Steps::None) {}
    virtual const Ref<InfinitScroll>& Rows() const = 0;
    virtual void ShowIsEmpty(bool isEmpty);
};
