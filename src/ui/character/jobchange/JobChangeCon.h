// The base class for the stages of changing a character's class. The window fills each stage when the player has chosen
// the new class, adds up the costs of all stages, and in the end lets each of them write its choices into the request.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class ItemIcon_New;
class Text;
class UICon_JobChange;
class _TextData_ChangeJob;
struct CP_CHANGE_JOB;

// Shows an item, and how many of it are needed.
class JobChange_ExchangeCost : public Component {
public:
    void SetExchangeCost(int itemIdx, int64_t count, bool showsHeld = true); // showsHeld: how many the player has

    Ref<ItemIcon_New> itemIcon;
    Ref<Text> Text_Name, Text_Value;

    JobChange_ExchangeCost() : Component(Steps::None) {}
};

class JobChangeCon : public Component {
public:
    // Fills the stage for the old and the new class. Throws an exception if the tables contradict each other.
    virtual void Init(const Ref<UICon_JobChange>& newOwner);
    virtual void Open() {}
    virtual void OnSubtabClicked(int subtab);
    void RefreshCost(bool refreshOwner); // adds the costs up again; refreshOwner: then those of the whole window, too
    int CostItem() const;                // the item that pays for the choices
    int64_t CostAmount() const;          // how many of it
    virtual void OnFinalConfirm();       // fills this stage's part of the summary in the last stage
    virtual void ModifyPacket(CP_CHANGE_JOB& packet) = 0;

    std::string maintabName;
    bool NeedCurStateCon = true;
    Ref<JobChange_ExchangeCost> exchangeCost;
    Ref<SceneObject> Summary; // this stage's part of the summary, which the last stage shows
    // The costs of the choices: how many of each item. That is only one, as all rows of the table name the same; its
    // reader logs any that doesn't.
    Dictionary<int, int64_t> ItemDict;
    bool Confirmed = false; // the player has finished this stage

    JobChangeCon() : Component(Steps::None) {}

protected:
    virtual void AddCosts() {} // adds the price of each choice to ItemDict
    void AddItemDict(int itemIdx, int64_t itemValue) { ItemDict.Ensure(itemIdx) += itemValue; }
    // Adds the price for changing so many things that aren't bound.
    void AddCost(const _TextData_ChangeJob& row, int times = 1);
    void AutoScroll(const Ref<SceneObject>& target, bool scrollToFirst);

    Ref<UICon_JobChange> owner;
    int curSubtab = -1;

private:
    static Routine CoAutoScroll(Ref<SceneObject> target, bool scrollToFirst);
};
