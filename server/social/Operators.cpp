// Operators give orders in the chat, and say something to all; README.md lists the orders.
#include "engine/TextTools.h"
#include "protocol/Items.h"
#include "protocol/Login.h"
#include "protocol/Social.h"
#include "server/Days.h"
#include "server/Feature.h"
#include "server/events/Quiz.h"
#include "server/field/FightBook.h"
#include "server/growth/DivineNature.h"
#include "server/growth/SkillState.h"
#include "server/growth/Tablets.h"
#include "server/quests/Missions.h"
#include "server/shops/Market.h"
#include "server/social/Chat.h"
#include "server/social/Orders.h"
#include "server/social/Switches.h"

namespace Server {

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
            text = Trim(text.substr(mark.size()));
            if (Utf16Length(text) <= decltype(SP_Server_ErrorNotice::ServerMsg)::MaxLength)
                return TellAll(server, look, text);
        }
    SP_Chat_Notice notice;
    notice.Msg = text;
    ToServer(server, session.Channel, notice);
}

static SP_Server_ErrorNotice NoticeOf(NoticeLook look, const std::string& text) {
    enum : uint32_t { IsBad = 1, EndsRequests = 2, EndsTrade = 4, AsBanner = 8, Celebrates = 16 };
    static constexpr uint32_t bits[] = {0, IsBad, AsBanner, AsBanner | Celebrates, IsBad | EndsTrade | AsBanner};
    SP_Server_ErrorNotice notice;
    notice.dwBitMsgType = bits[static_cast<int>(look)];
    notice.ServerMsg = text;
    return notice;
}
void TellAll(GameServer& server, NoticeLook look, const std::string& text) {
    for (Session* client : server.Clients()) client->Send(NoticeOf(look, text));
}
void TellOne(Session& session, NoticeLook look, const std::string& text) {
    session.Send(NoticeOf(look, text));
}

// What is neither worn nor locked is gone.
static void EmptyBag(Player& player) {
    Hero& hero = *player.Self;
    hero.Items.RemoveAll([&](const OwnedItem& item) { return !item.IsLocked && !hero.IsInAnySet(item.Unique); });
    TellBag(player);
}

// "name reason", for so many minutes; 0 is for good.
template <typename Ban>
static std::pair<std::shared_ptr<Hero>, Ban> Read(GameServer& server, const Session& session, const std::string& whom,
                                                  int minutes) {
    const size_t blank = std::min(whom.find(' '), whom.size());
    const int64_t end = int64_t{server.Clock()} + int64_t{minutes} * 60;
    return {server.accounts.Named(session.Channel, whom.substr(0, blank)),
            Ban{minutes <= 0, static_cast<uint32_t>(std::min<int64_t>(end, INT32_MAX)), Trim(whom.substr(blank))}};
}
static int SilencePlayer(GameServer& server, const Session& session, const std::string& whom, int minutes) {
    constexpr int Failed = 1;
    const auto [hero, silence] = Read<Silence>(server, session, whom, minutes);
    if (!hero) return Failed;
    hero->Of<Silence>() = silence;
    if (Session* other = server.SessionOf(hero->Unique)) TellSilence(*other);
    return SUCCESS;
}
static int LetSpeak(GameServer& server, const Session& session, const std::string& whom) {
    constexpr int Failed = 1;
    const std::shared_ptr<Hero> hero = server.accounts.Named(session.Channel, whom);
    if (!hero) return Failed;
    hero->Of<Silence>() = {};
    return SUCCESS;
}

// All characters of the account, since they share what is for sale.
static int BarFromMarket(GameServer& server, const std::shared_ptr<Hero>& hero, const MarketBan& ban) {
    constexpr int Failed = 1;
    for (auto& [name, account] : server.accounts.ByName())
        if (hero && account.Heroes.Contains(hero)) {
            account.Shared.Of<MarketBan>() = ban;
            return SUCCESS;
        }
    return Failed;
}

// Some numbers lie between the quests of the story.
static void TellStory(Session& session, const World& world) {
    std::string numbers;
    int last = 0;
    for (int quest = 1; world.Quests.contains(quest); quest = world.Quests.at(quest).Next) {
        const int next = world.Quests.at(quest).Next;
        if (last != quest - 1 || last == 0) numbers += (last == 0 ? "" : ", ") + std::to_string(quest);
        if (last == quest - 1 && next != quest + 1) numbers += "~" + std::to_string(quest);
        last = quest;
    }
    SP_Chat_Notice notice;
    notice.Msg = fmt::format("메인퀘스트 번호: {}", numbers);
    session.Send(notice);
}

static void Obey(GameServer& server, Session& session, const CP_GM_Msg& request) {
    const World& world = server.world;
    constexpr int Item = 1, Warp = 2, Bag = 4, Money = 10, Story = 11, Level = 12, Silver = 17, Skill = 18,
                  LaterOn = 23, Time = 24, PetExp = 43, Quiz = 44, Invisible = 59, Monster = 61, Tablet = 87,
                  Buff = 223, Villain = 100, Window = 247, Feature = 248, BeSilent = 249, Speak = 250, NoMarket = 251,
                  Market = 252, GuideWeeks = 245;
    constexpr int Refused = 1, TooMany = 2, NotNamed = -1, LastFeature = 23;
    Player& player = *session.Playing;
    SP_GM_Msg answer;
    answer.iType = request.iType;
    answer.iData = request.iIndex;
    if (!server.IsOperator(session)) {
        server.Say("{} is no operator", session.Account);
        answer.iFailType = Refused;
        return session.Send(answer);
    }
    if (ObeyTester(server, session, request)) return;
    const auto item = world.Items.find(request.iIndex);
    const auto map = world.Maps.find(request.iIndex);
    const auto npc = world.Npcs.find(request.iIndex);
    const Spot to{request.iCnt, request.iCnt2};
    if (request.iType == Item && item != world.Items.end()) {
        if (!GiveItem(player, item->second, std::max(request.iCnt, 1))) answer.iFailType = TooMany;
    } else if (request.iType == Money && request.iIndex > 0) {
        GiveMoney(player, request.iIndex, 0);
    } else if (request.iType == Story && world.Quests.contains(request.iIndex)) {
        player.Self->Story = {request.iIndex, false, {}}; // the client has gone there by itself
    } else if (request.iType == Level && request.iIndex <= world.MaxLevel()) {
        RaiseTo(player, request.iIndex, world);
    } else if (request.iType == Silver && request.iIndex > 0) {
        GiveSilver(player, request.iIndex);
    } else if (request.iType == PetExp && request.iCnt > 0) {
        GivePetExp(session, std::min(request.iCnt, 1'000'000'000));
    } else if (request.iType == Skill && world.Skills.contains(request.iIndex) &&
               world.Skills.at(request.iIndex).Levels.Has(request.iCnt - 1)) {
        SetSkill(player, world, request.iIndex, request.iCnt);
    } else if (request.iType == Warp && map != world.Maps.end() && map->second.IsWalkable(to)) {
        session.Send(answer);
        return server.LoadMap(session, request.iIndex, to);
    } else if (request.iType == Time) {
        answer.iData = static_cast<int>(server.Clock());
    } else if (request.iType == LaterOn && request.iIndex >= 0 && request.iCnt >= 0 && request.iCnt2 >= 0) {
        // The world goes on so much later, for everybody; nothing happens in between.
        constexpr int64_t MostMinutes = 366 * 24 * 60;
        const int64_t minutes = int64_t{request.iIndex} * 24 * 60 + int64_t{request.iCnt} * 60 + request.iCnt2;
        server.GoOnLater(std::min(minutes, MostMinutes) * 60'000);
        SP_Timestamp time;
        time.uVarTime = server.Clock();
        for (Session* other : server.Players()) other->Send(time);
    } else if (request.iType == Villain && request.iIndex >= 0 && request.iIndex <= Villainy::Worst) {
        player.Self->Of<Villainy>() = {request.iIndex, server.Clock() + Days::Hour};
    } else if (request.iType == Quiz && request.iIndex == NotNamed) { // otherwise it is the declaration of a siege
        if (!BeginQuiz(server)) answer.iFailType = Refused;
    } else if (request.iType == Bag && request.iIndex == NotNamed) {
        EmptyBag(player);
    } else if (request.iType == Tablet && GiveTablet(server, session, request.iIndex)) {
        answer.iData = request.iIndex;
    } else if (request.iType == Monster && npc != world.Npcs.end() && npc->second.IsMonster) {
        constexpr int Most = 10, StayMs = 120'000;
        Field& field = server.FieldOf(session);
        if (!field.Meet(player, npc->second))
            field.CallWave(player, npc->second, std::clamp(request.iCnt, 1, Most), StayMs);
    } else if (request.iType == Buff && world.Buffs.contains(request.iIndex)) {
        server.FieldOf(session).PutBuff(player, request.iIndex, player.Id);
    } else if (request.iType == Window && decltype(SP_LOGIN_UI_LOCK::bUILockArray)::Has(request.iIndex)) {
        SwitchWindow(server, request.iIndex, request.iCnt == 1);
    } else if (request.iType == Feature && request.iIndex >= 1 && request.iIndex <= LastFeature) {
        SwitchFeature(server, request.iIndex, request.iCnt == 1);
    } else if (request.iType == BeSilent) {
        answer.iFailType = SilencePlayer(server, session, request.name.Text(), request.iIndex);
    } else if (request.iType == Speak) {
        answer.iFailType = LetSpeak(server, session, request.name.Text());
    } else if (request.iType == NoMarket) {
        const auto [hero, ban] = Read<MarketBan>(server, session, request.name.Text(), request.iIndex);
        answer.iFailType = BarFromMarket(server, hero, ban);
    } else if (request.iType == Market) {
        answer.iFailType = BarFromMarket(server, server.accounts.Named(session.Channel, request.name.Text()), {});
    } else if (request.iType == GuideWeeks) {
        OpenGuide(player, world, request.iIndex);
    } else if (request.iType != Invisible && request.iType != NotNamed) { // these only show on his own screen
        answer.iFailType = Refused;
        if (request.iType == Story) TellStory(session, world);
    }
    session.Send(answer);
}

static const Answers<Notice, Obey> orders(Stage::Playing);

} // namespace Server
