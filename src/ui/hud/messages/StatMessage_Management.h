// The lists in which the player reads what has changed, such as the stats that rose and fell: short lines that appear
// one after another, each for as long as its row's animation. They stand where nothing is read or pressed.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Handlers.h"
#include "engine/Math.h"

class RectTransform;
class Text;

class StatMassage : public Component {
public:
    void AnimEnd(); // the row's animation is over

    Ref<Text> text;
    Handlers<const Ref<StatMassage>&> disableEvent; // the row was hidden

    StatMassage() : Component(Steps::None) {}

protected:
    void Created() override;
    void Disabled() override;
};

// Rows that are used again and again.
class StatMassageList : public Component {
public:
    void StepAside(); // from the picture of what has opened

    Ref<RectTransform> Parent;
    List<Ref<StatMassage>> StartReady;               // those of the layout; at least one
    List<Ref<StatMassage>> List_CurUsed, List_Ready; // each row is in one of them

protected:
    void Created() override;
    void LateStep() override;
    void FindPlace(int lines);          // for so many
    bool Show(const std::string& line); // false when there is no row for it
    static bool MustWait();             // until the field can be seen again

private:
    void Watch(const Ref<StatMassage>& row);
    void TakeBack(const Ref<StatMassage>& row);
    void KeepFree();

    Vector2 home; // where it stands when nothing else is there
    double nextLook = 0;
};

class StatMessage_Management : public StatMassageList {
public:
    struct StatMessage_Value {
        std::string Msg; // with its colour
        Handlers<> Event_On_Use;
        explicit StatMessage_Value(std::string line) : Msg(std::move(line)) {}
    };

    // In place of what is shown or waits. While the list is hidden, nothing is written.
    void AddList(const List<StatMessage_Value>& str);
    static void PlayStatChangeSound(int ChangedValueDiffrent); // of a rise or a fall

    List<StatMessage_Value> Queue_Msg;

private:
    Routine Write();

    RunningRoutine Message;
};

// That of the older screen: nothing is taken back, so that what comes together is read together.
class WorldMsg_2 : public StatMassageList {
public:
    void AddList(const List<std::string>& str);
    bool IsWriting() const { return Message.IsRunning(); }

private:
    Routine Write();

    List<std::string> waiting;
    RunningRoutine Message;
};
