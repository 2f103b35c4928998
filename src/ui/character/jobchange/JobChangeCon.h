// A stage of the class change. The wizard fills it when the player has chosen a class, shows it, adds up what its
// choices cost, and at the end lets it write them into the request.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class ItemIcon_New;
class Text;
class UICon_JobChange;
class _TextData_ChangeJob;
struct CP_CHANGE_JOB;

// An amount of an item that is asked for.
class JobChange_ExchangeCost : public Component {
public:
    static constexpr int NotTold = -1; // how many the player has
    void SetExchangeCost(int itemIdx, int64_t count, int invCount);

    Ref<ItemIcon_New> itemIcon;
    Ref<Text> Text_Name, Text_Value;

    JobChange_ExchangeCost() : Component(Steps::None) {}
};

class JobChangeCon : public Component {
public:
    // Fills it for the wizard's two classes. Throws when the tables contradict each other.
    virtual void Init(const Ref<UICon_JobChange>& newOwner);
    virtual void Open() {}
    virtual void OnSubtabClicked(int subtab);
    void RefreshCost(bool refreshOwner);
    virtual void OnFinalConfirm(); // fills its part of the last stage
    virtual void ModifyPacket(CP_CHANGE_JOB& packet) = 0;

    std::string maintabName;
    bool NeedCurStateCon = true;
    Ref<JobChange_ExchangeCost> exchangeCost;
    Ref<SceneObject> Summary;          // its part of the last stage, which takes it in
    Dictionary<int, int64_t> ItemDict; // what the choices cost, by item
    bool Confirmed = false;            // the player has gone on from it

    JobChangeCon() : Component(Steps::None) {}

protected:
    virtual void AddCosts() {}
    void AddItemDict(int itemIdx, int64_t itemValue) { ItemDict.Ensure(itemIdx) += itemValue; }
    void AddCost(const _TextData_ChangeJob& row, int times = 1); // for something that isn't bound
    void AutoScroll(const Ref<SceneObject>& target, bool scrollToFirst);

    Ref<UICon_JobChange> owner;
    int curSubtab = -1;

private:
    static Routine CoAutoScroll(Ref<SceneObject> target, bool scrollToFirst);
};
