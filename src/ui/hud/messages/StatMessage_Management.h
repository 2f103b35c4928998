// Lists on the main screen in which short lines appear one after another, such as the stats that have changed. Each
// stays until its row's animation ends.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Handlers.h"

class RectTransform;
class Text;

class StatMassage : public Component {
public:
    void AnimEnd(); // the row's animation is over

    Ref<Text> text;
    Handlers<const Ref<StatMassage>&> disableEvent; // the row was hidden

    StatMassage() : Component(Steps::None) {}

protected:
    void Disabled() override;
};

// The rows of such a list: each is either in use or ready.
class MessageRows : public Component {
public:
    Ref<RectTransform> Parent;
    List<Ref<StatMassage>> StartReady; // those of the layout; at least one
    List<Ref<StatMassage>> List_CurUsed, List_Ready;

protected:
    MessageRows() : Component(Steps::None) {}
    void Created() override;
    bool Show(const std::string& line); // false when there is no row for it

private:
    void Watch(const Ref<StatMassage>& row);
    void TakeBack(const Ref<StatMassage>& row);
};

class StatMessage_Management : public MessageRows {
public:
    struct StatMessage_Value {
        std::string Msg; // with its colour
        Handlers<> Event_On_Use;
        explicit StatMessage_Value(std::string line) : Msg(std::move(line)) {}
    };

    // Clearing takes back what is shown or waits. While the list is hidden, lines wait for the next call.
    void AddList(const List<StatMessage_Value>& str, bool b_Is_Clear = true);
    static void PlayStatChangeSound(int ChangedValueDiffrent); // of a rise or a fall

    List<StatMessage_Value> Queue_Msg;

private:
    Routine Write();
    RunningRoutine Message;
};
