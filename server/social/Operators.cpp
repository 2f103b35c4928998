// Orders that operators give in the chat, and their notices to all players. README.md lists the orders.
#include "engine/TextTools.h"
#include "protocol/Enums.h"
#include "protocol/Items.h"
#include "protocol/Login.h"
#include "protocol/Social.h"
#include "protocol/enums/OperatorOrders.h"
#include "server/Feature.h"
#include "server/field/Villains.h"
#include "server/growth/Guardians.h"
#include "server/growth/SkillState.h"
#include "server/growth/Tablets.h"
#include "server/quests/Missions.h"
#include "server/shops/Market.h"
#include "server/social/Chat.h"
#include "server/social/Notices.h"
#include "server/social/Switches.h"
#include "server/social/TesterOrders.h"

namespace Server {

// The mark at the start of the text picks the look of a notice that goes to all clients. A text
// without a mark, or one too long for ServerMsg, goes out as a chat notice on the operator's
// channel instead.
static void Notice(GameServer& server, Session& session, const CP_Chat_Notice& request) {
    if (!server.IsOperator(session)) return server.Refuse(session, ENUM_ALL_ERROR_FAILED);
    std::string text = request.Msg.Text();
    static constexpr std::pair<std::string_view, NoticeLook> looks[] = {{"[알림]", NoticeLook::Good},
                                                                        {"[경고]", NoticeLook::Bad},
                                                                        {"[띠]", NoticeLook::Banner},
                                                                        {"[축하]", NoticeLook::Celebration},
                                                                        {"[점검]", NoticeLook::Closing}};
    for (const auto& [mark, look] : looks)
        if (text.starts_with(mark)) {
            // Both sizes count bytes, so this cuts off exactly the mark. A text that turns out too
            // long below has lost its mark by then, and the chat notice shows it without.
            text = Trim(text.substr(mark.size()));
            // The limit counts UTF-16 units, not the bytes of the string: a Korean syllable takes
            // three bytes in UTF-8 but only one unit.
            if (Utf16Length(text) <= decltype(SP_Server_ErrorNotice::ServerMsg)::MaxLength)
                return TellAll(server, look, text);
        }
    SP_Chat_Notice notice;
    notice.Msg = text;
    ToServer(server, session.Channel, notice);
}

static constexpr int Done = SP_GM_Msg::Done, Refused = SP_GM_Msg::Refused, TooMany = SP_GM_Msg::TooMany;

// Deletes everything that is neither in a preset nor locked.
static void EmptyBag(Player& player) {
    Hero& hero = *player.Self;
    hero.Items.RemoveAll([&](const OwnedItem& item) { return hero.IsSpare(item); });
    TellBag(player);
}

// Reads an order such as "name reason" for a ban of so many minutes; 0 means for good.
static std::pair<std::shared_ptr<Hero>, Ban> ReadBan(GameServer& server, const Session& session,
                                                     const std::string& whom, int minutes) {
    // Without a blank, find returns npos, with which the second substr would throw; the size gives
    // an empty reason instead. "Name too loud" has its blank at 4, which gives "Name" and,
    // trimmed, "too loud".
    const size_t blank = std::min(whom.find(' '), whom.size());
    // Reckoned in 64 bits, since 40,000,000 minutes are 2,400,000,000 seconds, more than an int
    // holds. The end is then capped at INT32_MAX. For 0 or fewer minutes the first field of the
    // ban is set.
    const int64_t end = int64_t{server.Clock()} + int64_t{minutes} * 60;
    return {server.accounts.Named(session.Channel, whom.substr(0, blank)),
            Ban{minutes <= 0, static_cast<uint32_t>(std::min<int64_t>(end, INT32_MAX)), Trim(whom.substr(blank))}};
}
static int SilencePlayer(GameServer& server, const Session& session, const std::string& whom, int minutes) {
    const auto [hero, silence] = ReadBan(server, session, whom, minutes);
    if (!hero) return Refused;
    // The ban is kept with the hero, so it also holds for somebody who is away. Only one who has a
    // session is told at once.
    hero->Of<Silence>().Given = silence;
    if (Session* other = server.SessionOf(hero->Unique)) TellSilence(*other);
    return Done;
}
static int LetSpeak(GameServer& server, const Session& session, const std::string& whom) {
    const std::shared_ptr<Hero> hero = server.accounts.Named(session.Channel, whom);
    if (!hero) return Refused;
    // An empty Ban takes the place of the old one, which ends the silence.
    hero->Of<Silence>().Given = {};
    return Done;
}

// Sets the ban or, with an empty one, ends it: for the whole account, because its characters share their sales.
static int SetMarketBan(GameServer& server, const std::shared_ptr<Hero>& hero, const Ban& ban) {
    // Looks through all accounts for the one that owns the hero. A null hero matches none and ends
    // in Refused, so callers may pass on what they got for an unknown name.
    for (auto& [name, account] : server.accounts.ByName())
        if (hero && account.Heroes.Contains(hero)) {
            account.Shared.Of<MarketBan>().Given = ban;
            return Done;
        }
    return Refused;
}

// --- The orders. What iIndex, iCnt and iCnt2 mean in each stands beside its number in OperatorOrders.h. Each function
// returns Done, or another number when the order can't be carried out.

namespace {
// ClearBag wants exactly this in iIndex. An order with any other number there is refused before
// something is deleted.
constexpr int NotNamed = -1;

int GiveThings(GameServer& server, Session& session, const CP_GM_Msg& order) {
    const auto item = server.world.Items.find(order.iIndex);
    if (item == server.world.Items.end()) return Refused;
    // A count below 1 gives one piece. TooMany tells the operator that the item exists but
    // couldn't be given.
    return GiveItem(*session.Playing, item->second, std::max(order.iCnt, 1)) ? Done : TooMany;
}
int GiveCoins(GameServer&, Session& session, const CP_GM_Msg& order) {
    if (order.iIndex <= 0) return Refused;
    GiveMoney(*session.Playing, order.iIndex);
    return Done;
}
int GiveSilverTo(GameServer&, Session& session, const CP_GM_Msg& order) {
    if (order.iIndex <= 0) return Refused;
    GiveSilver(*session.Playing, order.iIndex);
    return Done;
}
int ClearBag(GameServer&, Session& session, const CP_GM_Msg& order) {
    if (order.iIndex != NotNamed) return Refused;
    EmptyBag(*session.Playing);
    return Done;
}
int GoInStory(GameServer& server, Session& session, const CP_GM_Msg& order) {
    const auto& quests = server.world.Quests;
    // Takes the quest with this number or the next main quest after it. If 10 and 20 are main
    // quests and 15 is not, an order for 12 leads to 20. Past the last main quest the order is
    // refused.
    const auto next = std::find_if(quests.lower_bound(order.iIndex), quests.end(),
                                   [](const auto& quest) { return quest.second.Type == QuestType_New::Main; });
    if (next == quests.end()) return Refused;
    session.Playing->Self->Story = HeldQuest::Offered(next->first); // the client itself goes to the quest's place
    return Done;
}
int RaiseLevel(GameServer& server, Session& session, const CP_GM_Msg& order) {
    if (order.iIndex > server.world.MaxLevel()) return Refused;
    RaiseTo(*session.Playing, order.iIndex, server.world);
    return Done;
}
int SetSkillLevel(GameServer& server, Session& session, const CP_GM_Msg& order) {
    const auto skill = server.world.Skills.find(order.iIndex);
    // Levels are counted from 1 but kept from place 0, so level 10 is looked up at place 9.
    if (skill == server.world.Skills.end() || !skill->second.Levels.Has(order.iCnt - 1)) return Refused;
    SetSkill(*session.Playing, server.world, order.iIndex, order.iCnt);
    return Done;
}
int FeedGuardians(GameServer&, Session& session, const CP_GM_Msg& order) {
    if (order.iCnt <= 0) return Refused;
    // Larger amounts are cut to a billion and still count as done.
    GivePetExp(session, std::min(order.iCnt, 1'000'000'000));
    return Done;
}
// Only checks the place; Obey takes the operator there after its answer.
int AllowWay(GameServer& server, Session&, const CP_GM_Msg& order) {
    const auto map = server.world.Maps.find(order.iIndex);
    // The map is checked first, as the end of the table has no places to ask for.
    const bool isPlace = map != server.world.Maps.end() && map->second.IsWalkable({order.iCnt, order.iCnt2});
    return isPlace ? Done : Refused;
}
// Moves the time of the server forward for everybody. Nothing happens in the time that is skipped.
int GoOnLater(GameServer& server, Session&, const CP_GM_Msg& order) {
    constexpr int64_t MostMinutes = 366 * 24 * 60;
    if (order.iIndex < 0 || order.iCnt < 0 || order.iCnt2 < 0) return Refused;
    // Days, hours and minutes become one sum: 1, 2 and 30 give 1440 + 120 + 30 = 1590 minutes. The
    // cap of 366 days is 527,040 minutes or 31,622,400,000 ms, which needs 64 bits. Negative parts
    // are refused above, so the clock can't be turned back.
    const int64_t minutes = int64_t{order.iIndex} * 24 * 60 + int64_t{order.iCnt} * 60 + order.iCnt2;
    server.GoOnLater(std::min(minutes, MostMinutes) * 60'000);
    SP_Timestamp time;
    time.uVarTime = server.Clock();
    // Everybody who plays gets the new time at once, since the clock has jumped for them too.
    for (Session* other : server.Players()) other->Send(time);
    return Done;
}
int MakeVillain(GameServer& server, Session& session, const CP_GM_Msg& order) {
    if (order.iIndex < 0 || order.iIndex > Villainy::Worst) return Refused;
    // Replaces the step and its end together, so time left from an earlier step is dropped and the
    // new one runs its full length from now.
    session.Playing->Self->Of<Villainy>() = {order.iIndex, server.Clock() + Villainy::StepLasts};
    return Done;
}
int CallMonsters(GameServer& server, Session& session, const CP_GM_Msg& order) {
    constexpr int Most = 10, StayMs = 120'000;
    const auto npc = server.world.Npcs.find(order.iIndex);
    if (npc == server.world.Npcs.end() || !npc->second.IsMonster) return Refused;
    // The count is drawn into 1 to 10, so 0 calls one monster and 50 call ten. They are called for
    // 120 seconds.
    server.FieldOf(session).CallWave(*session.Playing, npc->second, std::clamp(order.iCnt, 1, Most), StayMs);
    return Done;
}
int PutBuffOn(GameServer& server, Session& session, const CP_GM_Msg& order) {
    if (!server.world.Buffs.contains(order.iIndex)) return Refused;
    server.FieldOf(session).PutBuff(*session.Playing, order.iIndex, session.Playing->Id);
    return Done;
}
constexpr int SwitchedOff = 1; // iCnt of the next two orders; they also open and show things again
int LockWindow(GameServer& server, Session&, const CP_GM_Msg& order) {
    if (!decltype(SP_LOGIN_UI_LOCK::bUILockArray)::Has(order.iIndex)) return Refused;
    // Only an iCnt of 1 locks the window; any other number opens it again.
    SwitchWindow(server, order.iIndex, order.iCnt == SwitchedOff);
    return Done;
}
int HideFeature(GameServer& server, Session&, const CP_GM_Msg& order) {
    constexpr int First = ToInt(enum_UI_HIDE::CashShop), Last = ToInt(enum_UI_HIDE::Last);
    if (order.iIndex < First || order.iIndex > Last) return Refused;
    SwitchFeature(server, order.iIndex, order.iCnt == SwitchedOff);
    return Done;
}
int BarFromMarket(GameServer& server, Session& session, const CP_GM_Msg& order) {
    // The name field holds the player and the reason, iIndex the minutes. An unknown player comes
    // back as null, which SetMarketBan refuses.
    const auto [hero, ban] = ReadBan(server, session, order.name.Text(), order.iIndex);
    return SetMarketBan(server, hero, ban);
}
int AllowMarket(GameServer& server, Session& session, const CP_GM_Msg& order) {
    return SetMarketBan(server, server.accounts.Named(session.Channel, order.name.Text()), {});
}

int OnlyAnswer(GameServer&, Session&, const CP_GM_Msg&) { // the operator's client does the rest
    return Done;
}

// Obey looks up the order's number here and refuses one that has no row. So orders that the client
// carries out alone need a row too, or their answer would say Refused.
const std::map<int, int (*)(GameServer& server, Session& session, const CP_GM_Msg& order)> orders{
    {OperatorOrder::OnOwnScreen, OnlyAnswer},
    {OperatorOrder::BeInvisible, OnlyAnswer},
    {OperatorOrder::GiveItem, GiveThings},
    {OperatorOrder::Warp, AllowWay},
    {OperatorOrder::ClearBag, ClearBag},
    {OperatorOrder::GiveCoins, GiveCoins},
    {OperatorOrder::GoInStory, GoInStory},
    {OperatorOrder::RaiseLevel, RaiseLevel},
    {OperatorOrder::GiveSilver, GiveSilverTo},
    {OperatorOrder::SetSkillLevel, SetSkillLevel},
    {OperatorOrder::GoOnLater, GoOnLater},
    {OperatorOrder::TellTime, OnlyAnswer}, // the answer has the time
    {OperatorOrder::FeedGuardians, FeedGuardians},
    {OperatorOrder::CallMonsters, CallMonsters},
    {OperatorOrder::GiveTablet,
     [](GameServer& server, Session& session, const CP_GM_Msg& order) {
         return GiveTablet(server, session, order.iIndex) ? Done : Refused;
     }},
    {OperatorOrder::MakeVillain, MakeVillain},
    {OperatorOrder::PutBuffOn, PutBuffOn},
    {OperatorOrder::OpenGuide,
     [](GameServer& server, Session& session, const CP_GM_Msg& order) {
         // OpenGuide is asked for no result, so this order is answered with Done for any number.
         OpenGuide(*session.Playing, server.world, order.iIndex);
         return Done;
     }},
    {OperatorOrder::LockWindow, LockWindow},
    {OperatorOrder::HideFeature, HideFeature},
    {OperatorOrder::Silence,
     [](GameServer& server, Session& session, const CP_GM_Msg& order) {
         return SilencePlayer(server, session, order.name.Text(), order.iIndex);
     }},
    {OperatorOrder::LetSpeak, [](GameServer& server, Session& session,
                                 const CP_GM_Msg& order) { return LetSpeak(server, session, order.name.Text()); }},
    {OperatorOrder::BarFromMarket, BarFromMarket},
    {OperatorOrder::AllowMarket, AllowMarket},
};
} // namespace

// The order as the console would send it; empty if this server doesn't know it.
static std::optional<CP_GM_Msg> AsOfConsole(CP_GM_Msg order) {
    // The older chat numbers its orders differently. Those without a row here can't be given from
    // it, even if `orders` knows them.
    static const std::map<OlderOrder, int> ofOlderChat{{OlderOrder::GiveCoins, OperatorOrder::GiveCoins},
                                                       {OlderOrder::GiveItem, OperatorOrder::GiveItem},
                                                       {OlderOrder::Warp, OperatorOrder::Warp},
                                                       {OlderOrder::GoInStory, OperatorOrder::GoInStory},
                                                       {OlderOrder::RaiseLevel, OperatorOrder::RaiseLevel},
                                                       {OlderOrder::BeInvisible, OperatorOrder::BeInvisible},
                                                       {OlderOrder::MakeVillain, OperatorOrder::MakeVillain}};
    const OrderList list{order.uList};
    if (list == OrderList::Console) return order;
    const auto known = ofOlderChat.find(OlderOrder{order.iType});
    if (list != OrderList::OlderChat || known == ofOlderChat.end()) return {};
    // The older chat sends the sum in iCnt, but GiveCoins reads iIndex. This must happen before
    // iType is replaced only in so far as `known` is asked, not the order; the answer then shows
    // the sum as well.
    if (known->first == OlderOrder::GiveCoins) order.iIndex = order.iCnt;
    order.iType = known->second;
    return order;
}

// Translates the order, checks who gives it, carries it out and answers. The check for operators
// comes before the one for known orders, so others get the same refusal whatever they send.
// Nothing with an effect may move above it.
static void Obey(GameServer& server, Session& session, const CP_GM_Msg& given) {
    const std::optional<CP_GM_Msg> known = AsOfConsole(given);
    // An order that couldn't be translated is kept as it came, so that even the refusal names its
    // type and number.
    const CP_GM_Msg& request = known ? *known : given;
    SP_GM_Msg answer;
    answer.iType = request.iType;
    answer.iData = request.iIndex;
    if (!server.IsOperator(session)) {
        server.Say(session, "is no operator");
        answer.iFailType = Refused;
        return session.Send(answer);
    }
    if (!known) {
        answer.iFailType = Refused;
        return session.Send(answer);
    }
    // Testers' orders come first. If ObeyTester returns true, the order ends here, with no lookup
    // in `orders` and no answer from this function.
    if (ObeyTester(server, session, request)) return;
    const auto order = orders.find(request.iType);
    answer.iFailType = order == orders.end() ? Refused : order->second(server, session, request);
    // Replaces the number from the request, so this must stand between carrying out the order and
    // sending the answer.
    if (request.iType == OperatorOrder::TellTime) answer.iData = static_cast<int>(server.Clock());
    session.Send(answer);
    // Done means that AllowWay has found the map and a walkable place on it, so neither is checked
    // again.
    if (request.iType == OperatorOrder::Warp && answer.iFailType == Done)
        server.LoadMap(session, request.iIndex, {request.iCnt, request.iCnt2});
}

// Both handlers and the orders use session.Playing without asking whether it is there, so they
// must stay tied to Stage::Playing.
static const Answers<Notice, Obey> ofOperators(Stage::Playing);

} // namespace Server
