// Lists in which the player reads what has changed, such as his stats: short lines appear one after another and go when
// the animation of their row ends. A list moves to where it covers nothing that is read or pressed.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Handlers.h"
#include "engine/Math.h"

class RectTransform;
class Text;

class StatMassage : public Component {
public:
    void AnimEnd(); // called when the row's animation has ended

    Ref<Text> text;
    Handlers<const Ref<StatMassage>&> disableEvent; // the row was hidden

    StatMassage() : Component(Steps::None) {}

protected:
    void Created() override;
    void Disabled() override;
};

// A list that uses its rows again and again.
class StatMassageList : public Component {
public:
    Ref<RectTransform> Parent;
    List<Ref<StatMassage>> StartReady;               // the rows of the layout, at least one; more are copied from them
    List<Ref<StatMassage>> List_CurUsed, List_Ready; // rows that are shown, and free rows

protected:
    void Created() override;
    void LateStep() override;
    void FindPlace(int lines);          // finds a place for that number of lines
    bool Show(const std::string& line); // false if there is no row to use or to copy
    static bool MustWait(); // true while the player can't see the field, because of a window or the battery-save mode

private:
    void KeepFree(); // moves the list to where it covers nothing
    void Watch(const Ref<StatMassage>& row);
    void TakeBack(const Ref<StatMassage>& row);

    Vector2 home; // where the list stands while nothing else is in the way
    double nextLook = 0;
};

class StatMessage_Management : public StatMassageList {
public:
    struct StatMessage_Value {
        std::string Msg; // with colour tags
        Handlers<> Event_On_Use;
        explicit StatMessage_Value(std::string line) : Msg(std::move(line)) {}
    };

    // Replaces all lines that are shown or waiting. While the list is hidden, the new lines aren't shown.
    void AddList(const List<StatMessage_Value>& str);
    static void PlayStatChangeSound(int ChangedValueDiffrent); // plays the sound for a rise or for a fall

    List<StatMessage_Value> Queue_Msg;

private:
    Routine Write();

    RunningRoutine Message;
};

// The list of the older screen. It never removes lines early: new ones wait until it is their turn.
class WorldMsg_2 : public StatMassageList {
public:
    void AddList(const List<std::string>& str);
    bool IsWriting() const { return Message.IsRunning(); }

private:
    Routine Write();

    List<std::string> waiting;
    RunningRoutine Message;
};
