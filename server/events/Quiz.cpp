// A quiz, which operators begin. Everybody hears of it and can go to its map; there the answer is where somebody stands
// when the time for a question is over. The questions are in world/quiz.txt. What was right is paid by mail, also to
// who has left before the end.
#include "server/events/Quiz.h"

#include "protocol/Events.h"
#include "protocol/LevelPay.h"
#include "protocol/enums/Interface.h"
#include "server/Days.h"
#include "server/Feature.h"
#include "server/Table.h"
#include "server/castles/Siege.h"
#include "server/events/Events.h"

namespace Server {

namespace {
constexpr int QuizMap = 471, Questions = 5;
constexpr uint32_t Gathering = 60, Thinking = 20, Telling = 6, Each = Thinking + Telling; // in seconds
constexpr uint32_t Lasting = Questions * Each;

struct Quiz {
    static constexpr Lasts Kept = Lasts::WhileTheServerRuns; // it goes on with whoever takes part
    uint32_t StartsAt = 0;                                   // with its first question; 0 none
};
struct QuizAnswers {
    uint32_t Of = 0; // the quiz, by its start; 0 none that waits for its reward
    int Told = 0;    // questions whose answer this player has heard
    int Right = 0;
};
// A quiz goes from its gathering to its end. Each question is asked, and answered a little later.
enum class QuizStage { Untold, Gathers, Asks, Answers, Over };
struct QuizStep {
    QuizStage Stage = QuizStage::Untold;
    int Question = 0;
    bool operator==(const QuizStep&) const = default;
};
struct ToldQuiz {
    static constexpr Lasts Kept = Lasts::UntilSignIn;
    uint32_t Of = 0;
    QuizStep Step;
};

QuizStep StepOf(const Quiz& quiz, uint32_t now) {
    if (now < quiz.StartsAt) return {QuizStage::Gathers};
    const uint32_t since = now - quiz.StartsAt;
    if (since >= Lasting) return {QuizStage::Over};
    return {since % Each < Thinking ? QuizStage::Asks : QuizStage::Answers, static_cast<int>(since / Each)};
}
bool IsOver(const Quiz& quiz, uint32_t now) {
    return StepOf(quiz, now).Stage == QuizStage::Over;
}
const Table::Row& QuestionOf(const GameServer& server, const Quiz& quiz, int number) {
    const List<Table::Row>& all = server.world.OwnTable("quiz").Rows();
    const int first = static_cast<int>(quiz.StartsAt / Days::Minute % static_cast<uint32_t>(all.Count()));
    return all[(first + number) % all.Count()];
}
// The circle is at the left of the screen, the cross at its right.
bool SaysYes(const Hero& hero) {
    return hero.At.X < hero.At.Y;
}
bool SaysNo(const Hero& hero) {
    return hero.At.X > hero.At.Y;
}

void GoBack(GameServer& server, Session& session) {
    const Hero& hero = *session.Playing->Self;
    const int home = hero.HomeMap != 0 ? hero.HomeMap : server.world.StartMap;
    server.LoadMap(session, home, hero.HomeMap != 0 ? hero.HomeAt : server.world.Maps.at(home).Start);
}
void Pay(GameServer& server, Player& player) {
    constexpr int Minutes = 2, Tickets = 3; // of hunting, for each right answer; for all of them
    constexpr int64_t LeastCoins = 3000;
    const auto coins = static_cast<int>(std::max<int64_t>(LeastCoins, CoinsOfHunting(player.Self->Level, Minutes)));
    const int right = std::exchange(player.Self->Of<QuizAnswers>(), {}).Right;
    if (right == 0) return;
    List<Gift> gifts{{static_cast<int>(enum_CoinType::Coin), right * coins, 0}};
    if (right == Questions) gifts.Add({static_cast<int>(enum_CoinType::Item), DrawTicket, Tickets});
    SendMail(player, "퀴즈", fmt::format("퀴즈에서 {}문제를 맞힌 보상입니다.", right), gifts);
    server.Say("{} had {} right answers in the quiz", player.Self->Name, right);
}

// Whoever is there when the answer is told has given one.
void Judge(GameServer& server, Session& session, const Quiz& quiz, int number) {
    const Hero& hero = *session.Playing->Self;
    QuizAnswers& own = session.Playing->Self->Of<QuizAnswers>();
    if (own.Of != quiz.StartsAt) own = {.Of = quiz.StartsAt};
    const bool isYes = QuestionOf(server, quiz, number).Int("answer") == 1;
    const bool isRight = isYes ? SaysYes(hero) : SaysNo(hero);
    if (own.Told <= number) own.Right += isRight;
    own.Told = number + 1;
    SP_Quiz_Result result;
    result.m_iResult =
        isRight * SP_Quiz_Result::IsRight + isYes * SP_Quiz_Result::IsYes + own.Right * SP_Quiz_Result::Count;
    result.m_iTime = quiz.StartsAt + static_cast<uint32_t>(number + 1) * Each;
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
    SP_Quiz question;
    question.m_iCurrentQuiz = step.Question + 1;
    question.m_iQuizCount = Questions;
    question.m_iTime = quiz.StartsAt + static_cast<uint32_t>(step.Question) * Each + Thinking;
    question.m_strQuizContents = QuestionOf(server, quiz, step.Question).Text("question");
    session.Send(question);
    if (step.Stage == QuizStage::Answers) Judge(server, session, quiz, step.Question);
}

void PayWhenOver(GameServer& server, Player& player) {
    const uint32_t now = server.Clock(), startedAt = player.Self->Of<QuizAnswers>().Of;
    if (startedAt == 0) return; // no part in any
    const bool isOver = now >= startedAt + Lasting;
    // Orders had brought the server before this one further on: here its quiz would begin too late for any.
    const bool isOfLostTime = startedAt > now + Gathering;
    if (isOver || isOfLostTime) Pay(server, player);
}
// The server may have begun anew meanwhile: then it knows of the quiz by who takes part.
void TakeUp(Quiz& quiz, Hero& hero) {
    quiz.StartsAt = std::max(quiz.StartsAt, hero.Of<QuizAnswers>().Of);
}
void TellNews(GameServer& server, Session& session, const Quiz& quiz, const QuizStep& step) {
    ToldQuiz& told = session.Playing->Self->Of<ToldQuiz>();
    const bool isNew = told.Of != quiz.StartsAt, hasGoneOn = told.Step != step;
    told = {quiz.StartsAt, step};
    if (quiz.StartsAt == 0) return;                     // there has been none
    if (isNew && step.Stage == QuizStage::Over) return; // it was over before this player came
    if (isNew || hasGoneOn) TellQuiz(server, session, quiz, step);
}
const EachSecond quizzes([](GameServer& server, Session& session) {
    Quiz& quiz = server.Of<Quiz>();
    Hero& hero = *session.Playing->Self;
    PayWhenOver(server, *session.Playing); // first, so that only one that goes on is taken up
    TakeUp(quiz, hero);
    const QuizStep step = StepOf(quiz, server.Clock());
    if (hero.Map == QuizMap && step.Stage == QuizStage::Over)
        return GoBack(server, session); // and hears the rest there
    TellNews(server, session, quiz, step);
});

void Move(GameServer& server, Session& session, const CP_Quiz_Move& request) {
    Hero& hero = *session.Playing->Self;
    const Quiz& quiz = server.Of<Quiz>();
    const bool isThere = hero.Map == QuizMap, goesThere = request.m_iType == CP_Quiz_Move::In;
    SP_Quiz_Move answer;
    answer.m_iQuizCount = Questions;
    if (goesThere && IsOver(quiz, server.Clock()))
        answer.m_iResult = SP_Quiz_Move::TooLate;
    else if (goesThere == isThere || !session.Playing->IsAlive())
        answer.m_iResult = ENUM_ALL_ERROR_FAILED;
    else if (goesThere && (hero.HomeMap != 0 || hero.Map == CastleMap)) // where nobody can come back to later
        answer.m_iResult = ENUM_ALL_ERROR_DUNGEON_ERROR_TRYING;
    session.Send(answer);
    if (answer.m_iResult != SUCCESS) return;
    hero.Of<ToldQuiz>().Step = {}; // there it is told anew
    if (!goesThere) return GoBack(server, session);
    if (hero.Of<QuizAnswers>().Of != quiz.StartsAt) hero.Of<QuizAnswers>() = {.Of = quiz.StartsAt};
    const int home = hero.Map;
    const Spot at = hero.At;
    server.LoadMap(session, QuizMap, server.world.Maps.at(QuizMap).Start);
    hero.HomeMap = home;
    hero.HomeAt = at;
}
const Answers<Move> ways(Stage::Playing);
} // namespace

bool BeginQuiz(GameServer& server) {
    Quiz& quiz = server.Of<Quiz>();
    if (quiz.StartsAt != 0 && !IsOver(quiz, server.Clock())) return false;
    quiz.StartsAt = server.Clock() + Gathering;
    return true;
}

} // namespace Server
