// A quiz that is held for everybody: on the main screen the way to its map, and there the question. Whoever stands by
// the circle when its time is over says yes, whoever stands by the cross says no.
#pragma once

#include "engine/Component.h"

class Text;

// Leads there while the quiz goes on.
class Button_QuizWarp : public Component {
public:
    void Show(uint32_t until);
    void ClickWarp();

    Ref<Text> Text_QuizTime;

protected:
    void Step() override;

private:
    uint32_t until = 0;
    int64_t shownTime = -1;
};

class QuizUIContainer : public Component {
public:
    void Gather(uint32_t until);
    void Ask(int number, int count, const std::string& question, uint32_t until);
    void Answer(bool isRight, bool isYes, int rightOnes, uint32_t until);
    void ClickLeave();

    Ref<Text> Text_Count, Text_Quiz, Text_Side, Text_QuizTime;

protected:
    void Step() override;

private:
    enum class Side { Unknown, Neither, Yes, No };

    void TellCount();
    void TellSide(Side side);

    uint32_t until = 0;
    int64_t shownTime = -1;
    Side shownSide = Side::Unknown;
    bool isAnswered = false; // the line tells what became of it, not the side
    int number = 0, count = 0, right = 0;
};
