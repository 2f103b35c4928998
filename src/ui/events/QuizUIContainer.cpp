/*
 * Counts down to a server time on a button that leads to the quiz and on the quiz panel, and tells
 * the player which answer his place on the map stands for. Gather, Ask and Answer set the panel's
 * state, and Step works from it: it writes the side until Answer puts the result there instead.
 * Ask has to empty the remembered side, or Step would take the old text for a current one.
 */
#include "ui/events/QuizUIContainer.h"

#include "engine/ClassInfo.h"
#include "engine/TextTools.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/TextColours.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "map/MapManage.h"
#include "protocol/Events.h"
#include "protocol/enums/Interface.h"
#include "protocol/enums/Maps.h"
#include "requests/NetworkMain.h"
#include "ui/dungeons/LeavingFor.h"
#include "ui/framework/CountDown.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(Button_QuizWarp, Component, FIELDS(Text_QuizTime), ACTIONS(ClickWarp))
COMPONENT(QuizUIContainer, Component, FIELDS(Text_Count, Text_Quiz, Text_Side, Text_QuizTime), ACTIONS(ClickLeave))

// Shows the seconds that are left; shown: those that the label shows already.
static void TellQuizTime(const Ref<Text>& label, uint32_t until, int64_t& shown) {
    const int64_t left = CountDown::SecondsUntil(until);
    // Both classes start with -1 here, so that the first call writes; later calls write when the
    // second changes, not in each step.
    if (left == shown) return;
    shown = left;
    CountDown::Write(label, left, TimeLeftText(left, TimeForm::Clock));
}

// --- The button that leads to the quiz

void Button_QuizWarp::Show(uint32_t until) {
    this->until = until;
    Object().SetActive(true);
}
void Button_QuizWarp::Step() {
    // Hides the button on the quiz map too, since the player is already there; after that it takes
    // another Show to bring it back.
    if (IsOnMap(enum_MapType::QuizMap) || CountDown::IsOver(until)) return Object().SetActive(false);
    TellQuizTime(Text_QuizTime, until, shownTime);
}
void Button_QuizWarp::ClickWarp() {
    Game().networkMain->SendQuizMove(CP_Quiz_Move::In);
}

// --- The panel with the question

void QuizUIContainer::Gather(uint32_t until) {
    Ask(0, 0, Words("UI.EVENT.QUIZ.GATHERING"), until);
}
void QuizUIContainer::Ask(int number, int count, const std::string& question, uint32_t until) {
    // Gather passes 0 and the first question 1, so both start the count of right answers anew;
    // from question 2 on it is kept.
    if (number <= 1) right = 0;
    this->number = number;
    this->count = count;
    this->until = until;
    isAnswered = false;
    toldSide.reset();
    Text_Quiz->SetText(question);
    TellCount();
    Object().SetActive(true);
}
void QuizUIContainer::Answer(bool isRight, bool isYes, int rightOnes, uint32_t until) {
    this->until = until;
    right = rightOnes;
    isAnswered = true;
    TellCount();
    Text_Side->SetText(ReplaceAll(Words(isRight ? "UI.EVENT.QUIZ.RESULT.RIGHT" : "UI.EVENT.QUIZ.RESULT.WRONG"),
                                  "<ANSWER>", isYes ? "O" : "X"));
    Text_Side->SetColor(TextColours::OfState(isRight));
}
void QuizUIContainer::TellCount() {
    // While players gather, the text is empty, and the replacements below find nothing to replace.
    std::string text = number == 0 ? "" : Words("UI.EVENT.QUIZ.COUNT");
    text = ReplaceAll(text, "<NUMBER>", ToText(number));
    text = ReplaceAll(text, "<ALL>", ToText(count));
    Text_Count->SetText(ReplaceAll(text, "<RIGHT>", ToText(right)));
}

void QuizUIContainer::Step() {
    const Ref<PC> own = OwnCharacter();
    TellQuizTime(Text_QuizTime, until, shownTime);
    // Comes after the countdown, which goes on while the result is shown; the side must not
    // overwrite that result.
    if (!own || isAnswered) return;
    const QuizSide side = QuizSideAt(own->finaltilexy.X, own->finaltilexy.Y);
    // An empty toldSide equals no side, so after Ask the text is written even if the player hasn't
    // moved.
    if (side == toldSide) return;
    toldSide = side;
    TellSide(side);
}
void QuizUIContainer::TellSide(QuizSide side) {
    Text_Side->SetText(Words(number == 0             ? "UI.EVENT.QUIZ.SIDE.WAITS"
                             : side == QuizSide::Yes ? "UI.EVENT.QUIZ.SIDE.YES"
                             : side == QuizSide::No  ? "UI.EVENT.QUIZ.SIDE.NO"
                                                     : "UI.EVENT.QUIZ.SIDE.NONE"));
    TextColours::SetTextColor(enum_TextColor::Yellow, Text_Side);
}

void QuizUIContainer::ClickLeave() {
    LeavingFor::AskWhether({.Content = Words("UI.EVENT.QUIZ.LEAVE")},
                           OnYes([] { Game().networkMain->SendQuizMove(CP_Quiz_Move::Out); }));
}
