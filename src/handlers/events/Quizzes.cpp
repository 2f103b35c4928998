// The quiz that operators start: its announcement, the way to its map, and the questions and answers there.
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/texts/Words.h"
#include "handlers/Receives.h"
#include "handlers/Refusals.h"
#include "map/MapManage.h"
#include "net/Receivers.h"
#include "protocol/Events.h"
#include "protocol/enums/Maps.h"
#include "ui/events/QuizUIContainer.h"
#include "ui/hud/PartOfScreen.h"

// Leads the player through a quiz, from its announcement to the result of each question. A change
// of state goes to the panel on the quiz map, and elsewhere to a banner and to the button that
// leads there. Questions and results go to the panel and are dropped if it is missing. No state of
// the quiz is kept here: the times in the messages are handed on to the panel or the button.
static void TellInBanner(const char* notice) {
    GameScreen::Show({.Text = Words(notice), .strSound = "drum1"});
}

static void ReceiveQuizState(const SP_Quiz_State& packet) {
    if (packet.m_iState == SP_Quiz_State::Over) // the panel and the button notice the end by their own clocks
        return TellInBanner("UI.EVENT.QUIZ.NOTICE.OVER");
    const bool gathers = packet.m_iState == SP_Quiz_State::Gathers;
    if (IsOnMap(enum_MapType::QuizMap)) {
        const auto panel = PartOfScreen<QuizUIContainer>();
        if (panel && gathers) panel->Gather(packet.m_iTime);
    } else {
        if (gathers) TellInBanner("UI.EVENT.QUIZ.NOTICE.OPEN");
        // Each state except Over shows the button with the time from the message, while the banner
        // appears only for Gathers.
        if (const auto way = PartOfScreen<Button_QuizWarp>()) way->Show(packet.m_iTime);
    }
}
static void ReceiveQuizMove(const SP_Quiz_Move& packet) {
    // TooLate has a text of its own and returns at once, so the same refusal isn't told a second
    // time by TellIfRefused.
    if (packet.m_iResult == SP_Quiz_Move::TooLate) return TellRefusal(packet.m_iResult, "UI.EVENT.QUIZ.TOO_LATE");
    TellIfRefused(packet.m_iResult);
}
static void ReceiveQuiz(const SP_Quiz& packet) {
    if (!IsOnMap(enum_MapType::QuizMap)) return; // the player has just left the quiz
    if (const auto panel = PartOfScreen<QuizUIContainer>())
        panel->Ask(packet.m_iCurrentQuiz, packet.m_iQuizCount, packet.m_strQuizContents.Text(), packet.m_iTime);
}
static void ReceiveQuizResult(const SP_Quiz_Result& packet) {
    // One number carries three values: two flags, read with a mask, and a count, read by division.
    // The whole division drops the flags as long as both together are less than Count.
    const int result = packet.m_iResult;
    if (const auto panel = PartOfScreen<QuizUIContainer>())
        panel->Answer((result & SP_Quiz_Result::IsRight) != 0, (result & SP_Quiz_Result::IsYes) != 0,
                      result / SP_Quiz_Result::Count, packet.m_iTime);
}

static const Receives<ReceiveQuizState, ReceiveQuizMove, ReceiveQuiz, ReceiveQuizResult> quizMessages;
