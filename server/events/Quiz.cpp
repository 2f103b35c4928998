// A quiz, which operators begin. All players are told and can go to its map. A player answers a question by the side of
// the map on which he stands when its time is over. The questions are in world/quiz.txt. Right answers are paid by
// mail, also to players who leave before the end.
#include "server/events/Quiz.h"

#include "protocol/Events.h"
#include "protocol/QuizSides.h"
#include "protocol/enums/Interface.h"
#include "server/Days.h"
#include "server/Feature.h"
#include "server/HuntingPay.h"
#include "server/Table.h"
#include "server/castles/Siege.h"
#include "server/events/Events.h"

namespace Server {

namespace {
constexpr int QuizMap = 471, Questions = 5;
using QuizTimes::Gathering, QuizTimes::Thinking;
constexpr uint32_t Each = Thinking + QuizTimes::Telling, Lasting = Questions * Each;

struct Quiz {
    uint32_t StartsAt = 0; // when the first question is asked; 0: there was no quiz
};
// The last quiz that was begun.
Quiz& QuizOf(GameServer& server) {
    Quiz& quiz = server.Of<Quiz>();
    // An operator may have moved the time on before the server was restarted. Then the quiz would start too late here.
    if (quiz.StartsAt > server.Clock() + Gathering) quiz = {};
    return quiz;
}
// What a player has answered. Questions count from 1, here and below.
struct QuizAnswers {
    uint32_t StartedAt = 0; // the quiz in which he takes part; 0: none for which he must still be paid
    int Told = 0;           // the last question that is over for him; 0: none
    int Answered = 0;       // the last one that he has answered; 0: none
    int Right = 0;
    bool WasRight = false; // his last answer

    void ReadOlder(const Json& from) { // older servers have called it Of
        if (from.Has("Of")) StartedAt = static_cast<uint32_t>(from["Of"].Long());
    }
};
// The stages of a quiz. Asks and Answers alternate for each question.
enum class QuizStage { Untold, Gathers, Asks, Answers, Over };
struct QuizStep {
    QuizStage Stage = QuizStage::Untold;
    int Question = 0; // 0 in all other stages
    bool operator==(const QuizStep&) const = default;
};
struct ToldQuiz {
    static constexpr Lasts Kept = Lasts::UntilSignIn;
    uint32_t StartedAt = 0; // the quiz of which he was told
    QuizStep Step;
};

QuizStep StepOf(const Quiz& quiz, uint32_t now) {
    if (now < quiz.StartsAt) return {QuizStage::Gathers};
    const uint32_t since = now - quiz.StartsAt;
    if (since >= Lasting) return {QuizStage::Over};
    return {since % Each < Thinking ? QuizStage::Asks : QuizStage::Answers, static_cast<int>(since / Each) + 1};
}
bool IsOver(const Quiz& quiz, uint32_t now) {
    return StepOf(quiz, now).Stage == QuizStage::Over;
}
const Table::Row& QuestionOf(const GameServer& server, const Quiz& quiz, int number) {
    const List<Table::Row>& all = server.world.OwnTable("quiz").Rows();
    const int first = static_cast<int>(quiz.StartsAt / Days::Minute % static_cast<uint32_t>(all.Count()));
    return all[(first + number - 1) % all.Count()];
}

void GoBack(GameServer& server, Session& session) {
    const Hero& hero = *session.Playing->Self;
    const int home = hero.HomeMap != 0 ? hero.HomeMap : server.world.StartMap;
    server.LoadMap(session, home, hero.HomeMap != 0 ? hero.HomeAt : server.world.Maps.at(home).Start);
}
void PayForAnswers(GameServer& server, Player& player) {
    constexpr int Minutes = 2; // of hunting: what each right answer is worth, but no less than LeastCoins
    constexpr int64_t LeastCoins = 3000;
    constexpr int Tickets = 3; // for whoever has answered all of them right
    const int right = std::exchange(player.Self->Of<QuizAnswers>(), {}).Right;
    if (right == 0) return;
    const auto coins = static_cast<int>(std::max<int64_t>(LeastCoins, CoinsOfHunting(player.Self->Level, Minutes)));
    List<Gift> gifts{Gift::Money(enum_CoinType::Coin, right * coins)};
    if (right == Questions) gifts.Add(Gift::Things(DrawTicket, Tickets));
    SendMail(player, MailFrom::Quiz, fmt::format("퀴즈에서 {}문제를 맞힌 보상입니다.", right), gifts);
    server.Say("{} had {} right answers in the quiz", player.Self->Name, right);
}

bool IsYes(const GameServer& server, const Quiz& quiz, int number) { // the right answer
    return QuestionOf(server, quiz, number).Int("answer") == 1;
}
// Judges the answer of a player who is there when the time for a question is over.
void Judge(const GameServer& server, Hero& hero, const Quiz& quiz, int number) {
    QuizAnswers& own = hero.Of<QuizAnswers>();
    if (own.StartedAt != quiz.StartsAt) own = {.StartedAt = quiz.StartsAt};
    if (own.Told >= number) return; // he was judged already, or came when the time was over
    own.Told = own.Answered = number;
    own.WasRight = QuizSideAt(hero.At.X, hero.At.Y) == (IsYes(server, quiz, number) ? QuizSide::Yes : QuizSide::No);
    own.Right += own.WasRight;
}
void TellAnswer(const GameServer& server, Session& session, const Quiz& quiz, int number) {
    const QuizAnswers& own = session.Playing->Self->Of<QuizAnswers>();
    SP_Quiz_Result result;
    result.m_iResult = own.WasRight * SP_Quiz_Result::IsRight + IsYes(server, quiz, number) * SP_Quiz_Result::IsYes +
                       own.Right * SP_Quiz_Result::Count;
    result.m_iTime = quiz.StartsAt + static_cast<uint32_t>(number) * Each;
    session.Send(result);
}
void TellQuiz(GameServer& server, Session& session, const Quiz& quiz, const QuizStep& step) {
    const bool isThere = session.Playing->Self->Map == QuizMap;
    const bool gathers = step.Stage == QuizStage::Gathers, isOver = step.Stage == QuizStage::Over;
    SP_Quiz_State state;
    state.m_iState = gathers ? SP_Quiz_State::Gathers : isOver ? SP_Quiz_State::Over : SP_Quiz_State::Asks;
    state.m_iTime = quiz.StartsAt + (gathers ? 0 : Lasting);
    session.Send(state);
    if (!isThere || gathers || isOver) return;
    const bool isAnswered = step.Stage == QuizStage::Answers;
    const bool cameTooLate = isAnswered && session.Playing->Self->Of<QuizAnswers>().Answered != step.Question;
    if (cameTooLate) return; // he waits for the next question
    SP_Quiz question;
    question.m_iCurrentQuiz = step.Question;
    question.m_iQuizCount = Questions;
    question.m_iTime = quiz.StartsAt + static_cast<uint32_t>(step.Question - 1) * Each + Thinking;
    question.m_strQuizContents = QuestionOf(server, quiz, step.Question).Text("question");
    session.Send(question);
    if (isAnswered) TellAnswer(server, session, quiz, step.Question);
}

void PayWhenOver(GameServer& server, Player& player, const Quiz& quiz) {
    const uint32_t startedAt = player.Self->Of<QuizAnswers>().StartedAt;
    const bool goesOn = startedAt == quiz.StartsAt && !IsOver(quiz, server.Clock());
    if (startedAt != 0 && !goesOn) PayForAnswers(server, player);
}
void TellNews(GameServer& server, Session& session, const Quiz& quiz, const QuizStep& step) {
    ToldQuiz& told = session.Playing->Self->Of<ToldQuiz>();
    const bool isNew = told.StartedAt != quiz.StartsAt, hasGoneOn = told.Step != step;
    told = {quiz.StartsAt, step};
    if (quiz.StartsAt == 0) return;                     // there was no quiz yet
    if (isNew && step.Stage == QuizStage::Over) return; // the quiz was over before he came into the game
    if (!isNew && !hasGoneOn) return;
    TellQuiz(server, session, quiz, step);
}
const EachSecond quizzes([](GameServer& server, Session& session) {
    const Quiz& quiz = QuizOf(server);
    Hero& hero = *session.Playing->Self;
    PayWhenOver(server, *session.Playing, quiz);
    const QuizStep step = StepOf(quiz, server.Clock());
    const bool isThere = hero.Map == QuizMap;
    if (isThere && step.Stage == QuizStage::Over)
        return GoBack(server, session); // he is told of the end on the other map
    if (isThere && step.Stage == QuizStage::Answers) Judge(server, hero, quiz, step.Question);
    TellNews(server, session, quiz, step);
});

void Move(GameServer& server, Session& session, const CP_Quiz_Move& request) {
    Hero& hero = *session.Playing->Self;
    const Quiz& quiz = QuizOf(server);
    const bool isThere = hero.Map == QuizMap, goesThere = request.m_iType == CP_Quiz_Move::In;
    SP_Quiz_Move answer;
    answer.m_iQuizCount = Questions;
    if (goesThere && IsOver(quiz, server.Clock()))
        answer.m_iResult = SP_Quiz_Move::TooLate;
    else if (goesThere == isThere || !session.Playing->IsAlive())
        answer.m_iResult = ENUM_ALL_ERROR_FAILED;
    else if (goesThere && (hero.HomeMap != 0 || hero.Map == CastleMap)) // he couldn't come back to such a place later
        answer.m_iResult = ENUM_ALL_ERROR_DUNGEON_ERROR_TRYING;
    session.Send(answer);
    if (answer.m_iResult != SUCCESS) return;
    hero.Of<ToldQuiz>().Step = {}; // on the other map he is told everything anew
    if (!goesThere) return GoBack(server, session);
    QuizAnswers& own = hero.Of<QuizAnswers>();
    if (own.StartedAt != quiz.StartsAt) own = {.StartedAt = quiz.StartsAt};
    const QuizStep step = StepOf(quiz, server.Clock());
    own.Told = step.Stage == QuizStage::Asks ? step.Question - 1 : step.Question; // for these he comes too late
    hero.HomeMap = hero.Map;
    hero.HomeAt = hero.At;
    server.LoadMapOfVisit(session, QuizMap, server.world.Maps.at(QuizMap).Start);
}
const Answers<Move> ways(Stage::Playing);
} // namespace

bool BeginQuiz(GameServer& server) {
    Quiz& quiz = QuizOf(server);
    if (quiz.StartsAt != 0 && !IsOver(quiz, server.Clock())) return false;
    quiz.StartsAt = server.Clock() + Gathering;
    return true;
}

} // namespace Server
