// A quiz for all players: a button on the main screen that leads to the quiz map, and a panel there with the question.
// A player answers by the side of the map on which he stands when the time is over: that of the circle for yes, or that
// of the cross for no.
#pragma once

#include "engine/Component.h"
#include "protocol/QuizSides.h"

class Text;

// Leads to the quiz map; shown while the quiz goes on.
class Button_QuizWarp : public Component {
public:
    void Show(uint32_t until); // until: server time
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
    // until: the server time to which the panel counts down.
    void Gather(uint32_t until); // players come; then the first question is asked
    // number: the question's, from 1; count: how many the quiz has.
    void Ask(int number, int count, const std::string& question, uint32_t until);
    // isRight: the player was right; isYes: yes is the right answer; rightOnes: how often he was right so far.
    void Answer(bool isRight, bool isYes, int rightOnes, uint32_t until);
    void ClickLeave();

    Ref<Text> Text_Count, Text_Quiz, Text_Side, Text_QuizTime;

protected:
    void Step() override;

private:
    void TellCount();
    void TellSide(QuizSide side);

    uint32_t until = 0;
    int64_t shownTime = -1;
    std::optional<QuizSide> toldSide;     // what Text_Side says; empty: it has to be written
    bool isAnswered = false;              // then Text_Side shows whether the answer was right, instead of the side
    int number = 0, count = 0, right = 0; // as in Ask and Answer; number is 0 while players come
};
