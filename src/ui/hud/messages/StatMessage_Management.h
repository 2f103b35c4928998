// The list in which the player reads what has changed, such as the stats that rose and fell: short lines that appear
// one after another, each for as long as its row's animation. It stands where nothing is read or pressed.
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

class StatMessage_Management : public Component {
public:
    struct StatMessage_Value {
        std::string Msg; // with its colour
        Handlers<> Event_On_Use;
        explicit StatMessage_Value(std::string line) : Msg(std::move(line)) {}
    };

    // Clearing takes back what is shown or waits. While the list is hidden, lines wait for the next call.
    void AddList(const List<StatMessage_Value>& str, bool b_Is_Clear = true);
    static void PlayStatChangeSound(int ChangedValueDiffrent); // of a rise or a fall

    Ref<RectTransform> Parent;
    List<Ref<StatMassage>> StartReady;               // those of the layout; at least one
    List<Ref<StatMassage>> List_CurUsed, List_Ready; // each row is in one of them
    List<StatMessage_Value> Queue_Msg;

    StatMessage_Management() : Component(Steps::None) {}

protected:
    void Created() override;

private:
    void FindPlace();
    void Watch(const Ref<StatMassage>& row);
    void TakeBack(const Ref<StatMassage>& row);
    bool Show(const std::string& line); // false when there is no row for it
    Routine Write();

    RunningRoutine Message;
    Vector2 home; // where it stands when nothing else is there
};
