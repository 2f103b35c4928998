// The stand-in game server against a client that is nothing but records.
#include "server/GameServer.h"
#include "game/enums/Clans.h"
#include "game/enums/GameState.h"
#include "game/enums/Social.h"
#include "net/ConnectionSettings.h"
#include "protocol/AllRecords.h"
#include "protocol/Answers.h"
#include "protocol/PacketInfo.h"
#include "protocol/ProtocolNames.h"
#include "tools/BareClient.h"
#include "server/Clan.h"
#include "server/Days.h"
#include "server/StandIn.h"
#include "tables/ResultCodes.h"

#include "TemporaryFolder.h"

#include <gtest/gtest.h>

#include <random>

using Server::Faults;
using Server::Spot;

namespace {
constexpr int FieldWarp = 3;

// One player on its way through the game, as a client would go it.
class Wanderer : public BareClient {
public:
    // The server is kept by reference, for its tokens and its time, so it has to outlive the
    // player. Two players who are to be online together need different accounts: while test1 is
    // signed in, a second sign-in with it is answered with 100 instead of 1.
    Wanderer(Server::StandIn& server, std::string account = "test1")
        : BareClient(server.GamePort()), server(server), account(std::move(account)) {}

    // The steps depend on each other: the greeting, the login with a token made for the account,
    // then SP_JWT, which is awaited only when byResult is 1, so that a refused login returns at
    // once. The token from SP_JWT stays in CharToken. It serves the SignOn at the end, and tests
    // hand it to a second Wanderer to come back over a new connection.
    bool SignIn() {
        if (!Await<SP_Connected>()) return false;
        CP_Login login;
        login.token = server.TokenFor(account);
        Send(login);
        auto answer = Await<SP_Login>();
        auto token = answer && answer->byResult == 1 ? Await<SP_JWT>() : std::nullopt;
        if (!token) return false;
        CharToken = token->szJWT;
        return SignOn(0);
    }
    // Type 0 completes a fresh sign-in. The tests use type 1 for a client that comes back with the
    // CharToken of an earlier connection; the server may then put it straight into the world
    // again, without a choice of server and character.
    bool SignOn(int type) {
        CP_CharToken request;
        request.iType = type;
        request.token = CharToken;
        Send(request);
        auto answer = Await<SP_CharToken>();
        return answer && answer->iResult == 1;
    }
    // Gives the record with the characters, or nothing when the choice is refused or unanswered.
    // SP_CharINFO is awaited only after a result of 0, so a refusal doesn't wait for a list. The
    // same call is used again after CP_RETURN_CHARSELECT.
    std::optional<SP_CharINFO> ChooseServer(int index = 11) {
        CP_ChannelSelect choice;
        choice.channelSelect = index;
        Send(choice);
        auto answer = Await<SP_ChannelSelect>();
        return answer && answer->iResult == 0 ? Await<SP_CharINFO>() : std::nullopt;
    }
    // A missing answer becomes a default record, not an empty optional. That lets Play pass
    // iCharUnique on in one expression; whether the creation worked then shows in whether Enter
    // succeeds.
    SP_CharCreate Create(const std::string& name, int job = 1) {
        CP_CharCreate request;
        request.Job = job;
        request.Name = name;
        Send(request);
        return Await<SP_CharCreate>().value_or(SP_CharCreate());
    }
    // The handshake behind every change of map: the server orders a map, the client confirms that
    // it is loaded, and SP_MyAppear tells where the player stands. Map and At are set here, so
    // whatever sends a player elsewhere has to be followed by this call, or both keep their old
    // values and StepTo reckons from the wrong tile.
    bool EnterMap() {
        auto order = Await<SP_MapLoad>();
        if (!order) return false;
        Map = order->mapIndex;
        Send(CP_MapLoad_End());
        auto own = Await<SP_MyAppear>();
        if (own) At = Spot::Of(own->_position);
        return own.has_value();
    }
    // Takes the number of the character, not that of the player in the field. Own is filled before
    // the map is entered, because the server sends the character's own data ahead of the order to
    // load a map.
    bool Enter(uint32_t hero) {
        CP_CharSelect choice;
        choice.dwSelectUnique = hero;
        Send(choice);
        auto own = Await<SP_MyCharacterInfo_New>();
        if (own) Own = *own;
        return own && EnterMap();
    }
    // With a fresh character, all the way.
    bool Play(const std::string& name, int job = 1) {
        // The chain stops at the first step that fails, and Create is sent only once a server is
        // chosen.
        return SignIn() && ChooseServer() && Enter(Create(name, job).iCharUnique);
    }
    // Gives the server's result, 0 for a step that was accepted and -1 when no answer came. Steps
    // of other players come as the same record, so the loop passes over those with another field
    // number. At takes the place that the server tells, also after a refusal: somebody who asks
    // for a tile two steps away stays where he was.
    int StepTo(Spot to) {
        CP_Move request;
        request._position = request._TargetPoition = to.Packed();
        Send(request);
        for (;;) {
            auto answer = Await<SP_Move>();
            if (!answer) return -1;
            if (answer->dwFieldUnique != Own.dwFieldUnique) continue;
            At = Spot::Of(answer->_poition);
            return answer->_result;
        }
    }
    // EnterMap is reached only when the warp is granted; after a refusal it would wait for an
    // order to load a map that nobody has given.
    bool WarpTo(int warp) {
        CP_Warp request;
        request.iWarpIndex = warp;
        Send(request);
        auto answer = Await<SP_Warp>();
        return answer && answer->iResult == 0 && EnterMap();
    }
    // News of progress uses the same record as the answer to a claim, so everything with another
    // type is passed over. Gives the result of the claim, or -1 when the messages end without one.
    int ClaimMission(int mission) {
        constexpr int Claim = 104;
        CP_Quest_Process request;
        request.iType = Claim;
        request.iQIDX = mission;
        Send(request);
        for (;;) {
            auto answer = Await<SP_Quest_Process>();
            if (!answer || answer->iType == Claim) return answer ? int(answer->iResult) : -1;
        }
    }
    // How far it has come, as the server has told last.
    int MissionCount(int mission) {
        // Settling first brings in the news that earlier requests have caused. They are read in
        // the order in which they came, so the last one for this mission counts; without any news
        // the result is 0.
        Settle();
        int count = 0;
        for (const auto& news : All<SP_Quest_Process>())
            if (news.iQIDX == mission) count = news.iVar;
        return count;
    }
    // What an operator orders for himself.
    void Order(int type, int value) {
        // Obeyed only for accounts among the server's Operators. The tests use type 1 for items, 2
        // for warps, 10 for money, 11 for the place in the story and 12 for levels. Nothing is
        // awaited here, so a caller who needs the effect has to await its news or settle.
        CP_GM_Msg order;
        order.iType = type;
        order.iIndex = value;
        Send(order);
    }
    // A clan of his own; its number.
    uint32_t FoundClan(const std::string& name = "달빛문") {
        // The money is ordered first, so the account has to belong to an operator. The result is 0
        // when the clan wasn't founded, which callers can check.
        constexpr int Money = 10;
        Order(Money, 400'000);
        CP_Munpa_Make clan;
        clan.strName = name;
        Send(clan);
        const auto answer = Await<SP_Munpa_Make>();
        return answer && answer->iResult == 0 ? answer->_Munpa_Info.munpaUnique : 0;
    }
    // Only a character in the list can be deleted, so the way leads back through the character
    // choice and the choice of a server. The character is named by dwCharacterUnique, which stays
    // the same over visits, and not by its field number.
    bool Delete() {
        Send(CP_RETURN_CHARSELECT());
        if (!Await<SP_RETURN_CHARSELECT>() || !ChooseServer()) return false;
        CP_CharCreate deletion;
        deletion.iType = 1;
        deletion.iDelUnique = Own.dwCharacterUnique;
        Send(deletion);
        const auto answer = Await<SP_CharCreate>();
        // The answer comes right after the request, but what follows from a deletion may take its
        // time. A minute goes by here, so tests that look at the clan afterwards find it without
        // the character.
        server.Pass(61'000);
        return answer && answer->iResult == 0;
    }
    // Where a monster stands by now.
    Spot SpotOf(uint32_t id) {
        // Starts from where the monster appeared and lets its steps override that, so the moves
        // have to be read second. An id without any news gives a default Spot.
        Spot at;
        for (const auto& appear : All<SP_NPCAppear>())
            if (appear.dwFieldUnique == id) at = Spot::Of(appear._position);
        for (const auto& move : All<SP_NPCMove>())
            if (move.dwFieldUnique == id) at = Spot::Of(move._position);
        return at;
    }
    // Looks only at news that has already come, so after a blow Settle has to be called before the
    // answer means anything.
    bool IsDead(uint32_t id) {
        for (const auto& death : All<SP_Die>())
            if (death.dwFieldUnique_die == id) return true;
        return false;
    }
    // The nearest living one in view; 0 when there is none.
    uint32_t Nearest(int kind) {
        // Passes over dead ones, those in Lost and those out of sight from At. Messages about one
        // monster may be found several times among the news, which does no harm: its distance is
        // the same each time and only a shorter one replaces the choice. Of two at the same
        // distance the first stays.
        Settle();
        uint32_t nearest = 0;
        for (const auto& appear : All<SP_NPCAppear>()) {
            const uint32_t id = appear.dwFieldUnique;
            if (appear._NpcIndex == kind && !IsDead(id) && !Lost.contains(id) && At.Sees(SpotOf(id)) &&
                (nearest == 0 || SpotOf(id).StepsTo(At) < SpotOf(nearest).StepsTo(At)))
                nearest = id;
        }
        return nearest;
    }
    // Until all that the server has said so far is here.
    void Settle() {
        // The server answers in order, so once the ping is answered, the news from all requests
        // before it has arrived and All is complete.
        Send(CP_Ping());
        Await<SP_Ping>();
    }
    // Looks up the monster's place anew in every round, as it may walk as well. True as soon as it
    // is at most one step away, false after eighty rounds without that.
    bool WalkNear(uint32_t id) {
        for (int steps = 0; steps < 80; steps++) {
            const Spot goal = SpotOf(id);
            if (goal.StepsTo(At) <= 1) return true;
            // Each difference of two comparisons is -1, 0 or 1. From (10, 10) to a goal at (14, 8)
            // x is 1 and y is -1, so he tries (11, 9) first, then (11, 10), and at last (10, 9).
            // Trying the sides after the diagonal leads him around single obstacles.
            const int x = (goal.X > At.X) - (goal.X < At.X), y = (goal.Y > At.Y) - (goal.Y < At.Y);
            if (StepTo({At.X + x, At.Y + y}) != 0 && StepTo({At.X + x, At.Y}) != 0) StepTo({At.X, At.Y + y});
        }
        return false;
    }
    void Strike(uint32_t id) {
        CP_Attack request;
        request.dwFieldUnique = id;
        Send(request);
    }
    // Kills one of these. They wander behind trees and out of sight; then the search begins anew.
    bool Hunt(int kind) {
        // The usual way back is the warp into the field. Tests in dungeons and quests give their
        // own, as this warp would take the player out of there.
        return Hunt(kind, [this] { return WarpTo(FieldWarp); });
    }
    template <typename Return>
    bool Hunt(int kind, Return back) {
        // Up to twenty searches with up to sixty blows each. WalkNear is asked before every blow,
        // so a target that walks away is followed, and one that can't be reached ends the inner
        // loop. When Nearest finds nobody, id is 0 and no blow is struck. The call of back may
        // change At, since the warps that it usually makes end in EnterMap.
        for (int tries = 0; tries < 20; tries++) {
            const uint32_t id = Nearest(kind);
            for (int blows = 0; blows < 60 && id != 0 && WalkNear(id); blows++) {
                Strike(id);
                server.Pass(600);
                Settle();
                if (IsDead(id)) return true;
            }
            // A target that outlasted the blows or couldn't be reached is left out by Nearest from
            // now on, or the next search would choose it again. Once nobody else is left, all of
            // them get another chance.
            if (id != 0)
                Lost.insert(id); // it may have gone long ago
            else
                Lost.clear(); // or stand elsewhere by now
            server.Pass(3000);
            if (!back()) return false;
            // Steps to the right: none after the first search, three after the second, and 57
            // after the last. Without them each search would start with the view from the same
            // tile. Refused steps are ignored.
            for (int steps = 0; steps < 3 * tries; steps++) StepTo({At.X + 1, At.Y}); // further every time
        }
        return false;
    }

    Server::StandIn& server;
    const std::string account;
    std::string CharToken;
    // A picture from the moment of entering. Later changes of money, bag and values come as news
    // of their own, so tests compare Own with the last SP_Money or SP_CharStat to see what has
    // changed.
    SP_MyCharacterInfo_New Own;
    int Map = 0;
    // Where the server has last told him that he stands, after entering a map or after StepTo.
    // Other movements, such as a leap by a skill, don't change it.
    Spot At;
    // Targets that Hunt has given up. It is kept between hunts, so a later hunt doesn't begin with
    // the same hopeless one.
    std::set<uint32_t> Lost;
};
} // namespace

// Goes the whole way by hand instead of with Play, because here the order of the messages itself
// is tested. The hunt at the end connects several counts: the kill, the experience, the money and
// the mission that counts money have to agree with each other.
TEST(GameServer, LeadsFromSignInToTheFirstKill) {
    Server::StandIn server;
    Wanderer player(server);
    ASSERT_TRUE(player.SignIn());
    auto none = player.ChooseServer();
    ASSERT_TRUE(none);
    EXPECT_EQ(none->CharCnt, 0);
    auto servers = player.All<SP_ChannelInfo>();
    ASSERT_GT(servers.Count(), 1);
    // The list comes in numbered parts, and the last one has to carry the total as its own number,
    // so that a client can tell that the list is complete.
    EXPECT_EQ(servers.Last().curChannel, servers.Last().totalCnt);
    player.Send(CP_CHARACTER_MAKEABLE());
    // A missing answer becomes 9 here, since a default record with a 0 would look like a
    // permission.
    EXPECT_EQ(player.Await<SP_CHARACTER_MAKEABLE>().value_or(SP_CHARACTER_MAKEABLE{.i32Result = 9}).i32Result, 0);
    const SP_CharCreate made = player.Create("홍길동");
    ASSERT_EQ(made.iResult, 0);

    // The client needs its character, quests, settings and friends before it loads the map, and itself before others.
    CP_CharSelect choice;
    choice.dwSelectUnique = made.iCharUnique;
    player.Send(choice);
    // Next gives the very next message, while Await would pass over others. So this loop also
    // fails when something unexpected comes in between, not only when one of the six is missing.
    for (uint16_t id : {PROTOCOL::SM_MYCHARACTERINFO, PROTOCOL::SM_MYCHARACTERINFO_SUB, PROTOCOL::SM_MYQUEST_INFO,
                        PROTOCOL::SM_SETTING, PROTOCOL::SM_FRIEND_LIST, PROTOCOL::SM_MAPLOAD}) {
        const std::string* answer = player.Next();
        ASSERT_TRUE(answer);
        EXPECT_EQ(BareClient::IdOf(*answer), id);
    }
    player.Own = player.All<SP_MyCharacterInfo_New>().Last();
    EXPECT_GT(player.Own.balanceInfo._i64PartsArray[0], 0);
    // Both requests go out before either answer is read. The time has to be answered first and
    // SM_MYAPPEAR has to follow directly, without any other player or monster before it.
    player.Send(CP_TIMESTAMP_REQUEST());
    player.Send(CP_MapLoad_End());
    EXPECT_TRUE(player.Await<SP_TIMESTAMP_REQUEST>());
    ASSERT_EQ(BareClient::IdOf(*player.Next()), PROTOCOL::SM_MYAPPEAR);
    player.At = Spot::Of(player.All<SP_MyAppear>().Last()._position);
    ASSERT_TRUE(player.Await<SP_NPCAppear>());

    ASSERT_TRUE(player.WarpTo(FieldWarp));
    ASSERT_TRUE(player.Hunt(2001));
    EXPECT_EQ(player.All<SP_Die>().Last().dwFieldUnique_kill, player.Own.dwFieldUnique);
    EXPECT_GT(player.All<SP_Exp>().Last().iCurExp, 0);
    EXPECT_GT(player.All<SP_Money>().Last().i64Money, player.Own.money);
    constexpr int EarnedCoins = 5;
    // The mission counts earned coins, so its count has to equal the difference between the money
    // now and the money on entering.
    EXPECT_EQ(player.MissionCount(EarnedCoins), player.All<SP_Money>().Last().i64Money - player.Own.money);

    // On until something lies there and a level is won.
    while (player.All<SP_FieldItem_Create>().Empty() || player.All<SP_LevelUp>().Empty()) {
        server.Pass(3000);
        ASSERT_TRUE(player.Hunt(2001));
    }
    EXPECT_EQ(player.All<SP_LevelUp>().Last().iLevel, 2);
    // The first of the 64 bit values has to grow with the level. It is compared with Own, which
    // still has the value from before the first kill.
    EXPECT_GT(player.All<SP_CharStat>().Last().balanceInfo._i64PartsArray[0], player.Own.balanceInfo._i64PartsArray[0]);
}

// Follows one character through equipment, loot, potions and points. The parts build on each
// other: the field has to be entered before there is loot, a boar has to bite before a potion can
// heal, and a level has to be won before points can be spent.
TEST(GameServer, LetsPlayersLootDrinkWearAndGrow) {
    Server::StandIn server;
    Wanderer player(server);
    ASSERT_TRUE(player.Play("임꺽정"));
    const Server::World world("content", "server/world");
    // Finds the unique number of the first thing with this index in the bag as it was on entering,
    // or 0. Requests name a thing by its unique number, since the index only tells what kind it
    // is.
    auto itemOf = [&](int index) {
        for (const ItemInfo_New& item : player.Own.ItemLiveData)
            if (item.iIndex == index) return item.i64unique;
        return uint64_t{0};
    };

    // Shoes go on, and with them the defence up.
    CP_Equip shoes;
    shoes.u64ItemUnique = itemOf(1121);
    player.Send(shoes);
    auto worn = player.Await<SP_myEquip>();
    ASSERT_TRUE(worn);
    EXPECT_EQ(worn->iEquipPos, 3);
    EXPECT_GT(worn->balanceInfo._i32PartsArray[3], player.Own.balanceInfo._i32PartsArray[3]);
    // Nobody has a thing with this number. The refusal comes as a general error message and not as
    // SP_myEquip.
    CP_Equip fan; // of another job's bag
    fan.u64ItemUnique = 999'999;
    player.Send(fan);
    EXPECT_TRUE(player.Await<SP_ERROR_MSG>());

    ASSERT_TRUE(player.WarpTo(FieldWarp));
    while (player.All<SP_FieldItem_Create>().Empty()) {
        ASSERT_TRUE(player.Hunt(2001));
        server.Pass(3000);
    }
    // The first thing on the ground is named by its field number. After a successful pickup it has
    // to be in the bag and gone from the ground, so the same request again is refused because its
    // number no longer leads to anything.
    const SP_FieldItem_Create loot = player.All<SP_FieldItem_Create>().First();
    CP_FieldItem_Pickup pickup;
    pickup.uFieldUnique = loot.uFieldUnique;
    player.Send(pickup);
    auto picked = player.Await<SP_FieldItem_Pickup>();
    ASSERT_TRUE(picked);
    EXPECT_EQ(picked->iResult, SUCCESS);
    EXPECT_EQ(player.All<SP_Item>().Last().item.iIndex, loot.itemIndex);
    EXPECT_EQ(player.All<SP_FieldItem_DisAppear>().Last().uFieldUnique, loot.uFieldUnique);
    player.Send(pickup);
    EXPECT_EQ(player.Await<SP_FieldItem_Pickup>()->iResult, ENUM_ALL_ERROR_PICKUP_ITEM_FIELD_UNIQUE);

    // A potion heals once, then it needs its time.
    const auto life = [&] { return int{player.All<SP_UpdateMyHP_MP_PC>().Last().iCurHP}; };
    const int full = life(); // hares don't bite, and a new level heals
    // Boars strike back. The loop strikes one and lets two seconds pass until the player has lost
    // life, at most fifty times; without a wound the potion would have nothing to heal.
    for (int i = 0; i < 50 && life() >= full; i++) {
        const uint32_t boar = player.Nearest(2002);
        if (boar != 0 && player.WalkNear(boar)) player.Strike(boar);
        server.Pass(2000);
        player.Settle();
    }
    const int hurt = life();
    ASSERT_LT(hurt, full);
    CP_ItemUse drink;
    drink.ItemIndex = 2001;
    drink.u64ItemUnique = itemOf(2001);
    drink.ItemCount = 1;
    player.Send(drink);
    EXPECT_EQ(player.Await<SP_ItemUse>()->iResult, SUCCESS);
    EXPECT_GT(player.Await<SP_UpdateMyHP_MP_PC>()->iCurHP, hurt);
    // The second use comes without any time in between and is refused. After three seconds the
    // same request is accepted again.
    player.Send(drink);
    EXPECT_EQ(player.Await<SP_ItemUse>()->iResult, ENUM_ALL_ERROR_ITEM_USE_COOL_TIME);
    server.Pass(3000);
    player.Send(drink);
    EXPECT_EQ(player.Await<SP_ItemUse>()->iResult, SUCCESS);

    CP_CharStatUp points;
    // The request carries the values as they shall be, and next to them the number of points
    // spent: strength is the base plus 3 and _iAddStat is 3. The other values stay at the base.
    points._iSTR = points._iDEX = points._iINT = points._iCON = points._iWIS = points._iCHA = Server::Hero::BaseStat;
    points._iSTR += 3;
    points._iAddStat = 3;
    // The same record is sent twice. Before the first level there are no points and it is refused;
    // after a level up it is granted, and the seventh of the 32 bit values then shows the new
    // strength.
    player.Send(points); // before they are earned
    EXPECT_EQ(player.Await<SP_CharStatUp>()->iResult, ENUM_ALL_ERROR_CHAR_STAT_UP_SET);
    while (player.All<SP_LevelUp>().Empty()) {
        ASSERT_TRUE(player.Hunt(2002));
        server.Pass(5000);
    }
    player.Send(points);
    auto grown = player.Await<SP_CharStatUp>();
    EXPECT_EQ(grown->iResult, SUCCESS);
    EXPECT_EQ(grown->balanceInfo._i32PartsArray[6], points._iSTR);
}

// The same pair of shoes is offered three ways: put on, which makes the scrapping fail, taken off,
// and scrapped at last. The request has room for several things, of which only the first place is
// filled here.
TEST(GameServer, TakesEquipmentApartThatNobodyWears) {
    Server::StandIn server;
    Wanderer player(server);
    ASSERT_TRUE(player.Play("임꺽정"));
    CP_Item_Scrap_Bundle scrap;
    for (const ItemInfo_New& item : player.Own.ItemLiveData)
        if (item.iIndex == 1121) scrap.u64ItemUnique[0] = item.i64unique;
    CP_Equip shoes;
    shoes.u64ItemUnique = scrap.u64ItemUnique[0];
    player.Send(shoes);
    ASSERT_TRUE(player.Await<SP_myEquip>());
    player.Send(scrap);
    EXPECT_NE(player.Await<SP_Item_Scrap_Bundle>()->iResult, SUCCESS);

    CP_Dequip off;
    off.u64ItemUnique = shoes.u64ItemUnique;
    player.Send(off);
    ASSERT_TRUE(player.Await<SP_myDequip>());
    player.Send(scrap);
    const auto answer = player.Await<SP_Item_Scrap_Bundle>();
    EXPECT_EQ(answer->iResult, SUCCESS);
    // The answer names the thing that is gone in the same place in which it was asked for, and
    // what came of it beside that.
    EXPECT_EQ(answer->u64_Removed_Unique[0], shoes.u64ItemUnique);
    EXPECT_EQ(answer->ScrapResult_ItemID[0], 3001); // what the client's table promises
    EXPECT_EQ(answer->ScrapResult_ItemCount[0], 2);
}

// Three books lie in one stack and two of them are taken apart. So one has to be left, and the 400
// points mean 200 for each book. The points have to appear both in the answer and in the total
// that the player is told.
TEST(GameServer, BooksThatAreTakenApartTrain) {
    constexpr int item = 1, book = 2106;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("서경덕"));
    CP_GM_Msg order;
    order.iType = item;
    order.iIndex = book;
    order.iCnt = 3;
    player.Send(order);
    const auto books = player.Await<SP_Item>();
    ASSERT_TRUE(books && books->item.iIndex == book);
    const int before = player.All<SP_SKILL_PROFICIENCY_EXP>().Last().i32SkillExp;
    CP_Item_Scrap_Bundle scrap;
    scrap.u64ItemUnique[0] = books->item.i64unique;
    scrap.i32ItemCount[0] = 2;
    player.Send(scrap);
    // i32Count is what is left of the stack, not what was taken: 3 - 2 = 1.
    EXPECT_EQ(player.Await<SP_Item_Del>()->i32Count, 1);
    EXPECT_EQ(player.Await<SP_Item_Scrap_Bundle>()->iSkillBookExp, 400);
    EXPECT_EQ(player.All<SP_SKILL_PROFICIENCY_EXP>().Last().i32SkillExp, before + 400);
}

// A character of class 4 begins with a skill and has it in a quick slot. The casts go through the
// reasons for a refusal: a skill of another class gives 1, the own one 0, and the own one again at
// once 2.
TEST(GameServer, CastsWhatTheClassKnows) {
    Server::StandIn server;
    Wanderer player(server);
    ASSERT_TRUE(player.Play("사명당", 4));
    // The number of the skill is in the lower 16 bits and its level above them, so this is skill
    // 1401 at level 1.
    EXPECT_EQ(player.Own.Skills[0].iSkillDetail, 1401u | 1 << 16);
    EXPECT_EQ(player.Own.myQuickSlot[8].iSkill_Index, 1401);
    ASSERT_TRUE(player.WarpTo(FieldWarp));
    uint32_t boar = 0;
    // Searches anew whenever there is no boar in view or the way to it fails, up to twenty times.
    // The cast needs a target, and the one found here is used for all three casts.
    for (int tries = 0; tries < 20 && (boar == 0 || !player.WalkNear(boar)); tries++) boar = player.Nearest(2002);
    auto cast = [&](uint32_t skill) {
        CP_Skill request;
        request.iSkillIndex = skill;
        request.dwFieldUnique = boar;
        player.Send(request);
        // Only the lowest four bits are the result of the cast; the others are masked out, so that
        // they can't disturb the comparison.
        return player.Await<SP_Skill>()->_result & 15;
    };
    EXPECT_EQ(cast(1101), 1u); // a swordsman's
    const int before = player.All<SP_UpdateMyHP_MP_PC>().Last().iCurMP;
    EXPECT_EQ(cast(1401), 0u);
    player.Settle();
    EXPECT_EQ(player.All<SP_Skill>().Last().Type, 1);
    EXPECT_LT(player.All<SP_UpdateMyHP_MP_PC>().Last().iCurMP, before);
    EXPECT_EQ(cast(1401), 2u); // needs its time
}

// The player stands between two dummies and aims at one of them. If the skill strikes all around,
// both have to lose life. Each case has an operator's account of its own, as the place and the
// book are ordered.
TEST(GameServer, SomeSkillsHitWhateverStandsAround) {
    constexpr int Item = 1, Warp = 2, Village = 101, Dummy = 9998, Whole = 100'000'000;
    Server::StandIn server(Server::Options{.Operators = {"test1", "test2"}});
    struct Case {
        const char* Account;
        int Job, Skill, Book;
    };
    for (const Case& wanted : {Case{"test1", 1, 1102, 2101}, Case{"test2", 7, 1721, 2105}}) {
        SCOPED_TRACE(wanted.Skill);
        Wanderer player(server, wanted.Account);
        ASSERT_TRUE(player.Play(wanted.Account, wanted.Job));
        CP_GM_Msg way; // between two that stand close to each other
        way.iType = Warp;
        way.iIndex = Village;
        way.iCnt = 163;
        way.iCnt2 = 38;
        player.Send(way);
        ASSERT_TRUE(player.EnterMap());
        player.Order(Item, wanted.Book);
        CP_ItemUse use;
        use.ItemIndex = wanted.Book;
        // The use needs the unique number of the book, which is known only from the news that it
        // has come into the bag.
        use.u64ItemUnique = player.Await<SP_Item>()->item.i64unique;
        use.ItemCount = 1;
        player.Send(use);
        ASSERT_EQ(player.Await<SP_Skill_Upgrade>()->iSkillID, wanted.Skill);
        CP_Skill skill;
        skill.iSkillIndex = static_cast<uint32_t>(wanted.Skill);
        skill.dwFieldUnique = player.Nearest(Dummy);
        // A set, because news about the same dummy comes again with later casts. A minute passes
        // between casts, so the skill is ready again. All gives the news of the earlier casts as
        // well, so hits on the one and the other dummy may come from different casts.
        std::set<uint32_t> hurt;
        for (int tries = 0; tries < 10 && hurt.size() < 2; tries++) { // a blow may miss
            player.Send(skill);
            server.Pass(60'000);
            player.Settle();
            for (const auto& health : player.All<SP_UpdateHP_MP_NPC>())
                if (health.iCurHP < Whole) hurt.insert(health.uFieldUnique);
        }
        EXPECT_EQ(hurt.size(), 2u);
    }
}

// Goes through the life of a request from a board: offer, acceptance, refusal, progress and
// reward. Later the offer is renewed for money until there is nothing new. The enum holds the
// types of CP_Request_Process.
TEST(GameServer, BoardsOfferRequests) {
    enum { List = 0, Refresh = 1, Accept = 2, Decline = 3, Warp = 4, Complete = 5, Reward = 6 };
    constexpr int Hares = 101, Tusks = 102, Wolves = 103, Needed = 10;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("팥쥐"));
    auto ask = [&](int type, int number) {
        CP_Request_Process request;
        request._i32Type = type;
        request._i32QIDX = number;
        player.Send(request);
        // News of progress comes in the same record without _bAnswer and is passed over. Without
        // an answer the result is -1, which none of the expected results equals.
        for (;;) {
            auto answer = player.Await<SP_Request_Process>();
            if (!answer || answer->_bAnswer) return answer ? int(answer->_i32Result) : -1;
        }
    };
    // An unfilled request asks for the list, since List is 0.
    auto list = [&] {
        CP_Request_Process request;
        player.Send(request);
        return player.Await<SP_Request_List>().value_or(SP_Request_List());
    };
    EXPECT_EQ(list()._i32Arr_RequestIndex[0].iQIDX, Hares);
    EXPECT_EQ(ask(Accept, Hares), SUCCESS);
    EXPECT_EQ(ask(Accept, Hares), ENUM_ALL_ERROR_REQUEST_MISSION_ACCEPT_ALREADY);
    EXPECT_EQ(ask(Accept, Tusks), SUCCESS);
    EXPECT_EQ(ask(Decline, Tusks), SUCCESS);
    // The two refusals of a reward differ: Tusks was given back, so the request isn't known any
    // more, while Hares is still open and merely lacks its ten kills.
    EXPECT_EQ(ask(Reward, Tusks), ENUM_ALL_ERROR_REQUEST_MISSION_REWARD_INDEX);
    EXPECT_EQ(ask(Reward, Hares), ENUM_ALL_ERROR_REQUEST_MISSION_REWARD_VALUE);
    // Any news of completion is enough here, because no other request is under way at this point.
    auto isReached = [&] {
        player.Settle();
        for (const auto& news : player.All<SP_Request_Process>())
            if (news._i32Type == Complete) return true;
        return false;
    };
    EXPECT_EQ(ask(Warp, Hares), SUCCESS);
    ASSERT_TRUE(player.EnterMap());
    // Ten hares are needed and twenty hunts are allowed. Kills before the request was accepted
    // don't count, so the hunting starts only after the board has led the player to the place.
    for (int i = 0; i < 2 * Needed && !isReached(); i++) {
        ASSERT_TRUE(player.Hunt(2001));
        server.Pass(3000);
    }
    EXPECT_EQ(ask(Reward, Hares), SUCCESS);
    EXPECT_EQ(list()._iClearIndex[0], Hares);
    player.Send(CP_GUIDE_QUEST());
    EXPECT_EQ(player.Await<SP_GUIDE_QUEST>()->stGuideQuestDataList[0].uiProgress, 1u) << "the guide asks for three";

    // Others are offered for money, as long as there are any.
    EXPECT_EQ(ask(Refresh, 0), ENUM_ALL_ERROR_REQUEST_MISSION_REFRESH_MONEY) << "too little was paid yet";
    constexpr int Money = 10;
    player.Order(Money, 5000);
    // Collects the requests that are offered but not taken: iCur is below 0 for those, while a
    // request that was just taken has 0. With a set the order in the list doesn't matter for the
    // comparison.
    const auto offered = [&] {
        std::set<int> requests;
        for (const QuestInfo_Reqeust& request : list()._i32Arr_RequestIndex)
            if (request.iCur < 0) requests.insert(request.iQIDX);
        return requests;
    };
    const std::set<int> before = offered();
    EXPECT_EQ(ask(Refresh, 0), SUCCESS);
    EXPECT_NE(offered(), before);
    // Each acceptance takes a request out of the pool that a refresh can draw from. With these two
    // taken, the remaining ones are on the board already, so the next refresh is refused for that
    // and no longer for the money.
    EXPECT_EQ(ask(Accept, Tusks), SUCCESS);
    EXPECT_EQ(ask(Accept, Wolves), SUCCESS);
    EXPECT_EQ(ask(Refresh, 0), ENUM_ALL_ERROR_REQUEST_MISSION_REFRESH_NOCHANCE) << "the rest is offered already";
}

// A book is bought from the herbalist and read; the one for another class is refused. Then the
// skill that the right book has taught is raised with points.
TEST(GameServer, TeachesFromBooksAndRaisesForPoints) {
    Server::StandIn server;
    Wanderer player(server);
    ASSERT_TRUE(player.Play("황진이", 2));
    constexpr int Herbalist = 3002, HerbalistWarp = 2, BookRow = 5, Teaches = 1202, RowForOthers = 4;
    ASSERT_TRUE(player.WarpTo(HerbalistWarp));
    // Buys one book from the given row and reads it at once. The result is that of the reading, so
    // a refused book has still been paid for and is in the bag.
    auto read = [&](int row) {
        CP_ShopBuy buy;
        buy.iNpcIndex = Herbalist;
        buy.ItemShopBuy = {row, 1};
        player.Send(buy);
        const ItemInfo_New book = player.Await<SP_ShopBuy>()->ItemInfo;
        CP_ItemUse use;
        use.ItemIndex = book.iIndex;
        use.u64ItemUnique = book.i64unique;
        use.ItemCount = 1;
        player.Send(use);
        return player.Await<SP_ItemUse>()->iResult;
    };
    EXPECT_NE(read(RowForOthers), SUCCESS);
    EXPECT_EQ(read(BookRow), SUCCESS);
    EXPECT_EQ(player.Await<SP_Skill_Upgrade>()->iSkillID, Teaches);

    // level is the level to reach, not the number of steps. The pair tells whether it worked and
    // which level the skill has afterwards.
    auto raise = [&](int level) {
        CP_Skill_Upgrade2 request;
        request.iSkillID = Teaches;
        request.iUpgradeSkillLevel = level;
        player.Send(request);
        const auto answer = player.Await<SP_Skill_Upgrade>();
        return std::pair(answer->iResult == SUCCESS, answer->iResultSkillLevel);
    };
    // From level 1 to 4 takes three points, but there are two, so the level stays at 1 and nothing
    // is spent. From 1 to 3 takes both, and then a single further step is refused as well.
    EXPECT_EQ(raise(4), std::pair(false, 1)); // there are two points
    EXPECT_EQ(raise(3), std::pair(true, 3));
    EXPECT_EQ(raise(4), std::pair(false, 3));
}

// Three kinds of things that do something when used: one leads to a place, one gives a request,
// one takes back spent points. Each is tried once where it has to fail and once where it has to
// work.
TEST(GameServer, CharmsLeadAwayAndScrollsGiveTasks) {
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("전우치"));
    constexpr int Home = 2062, Task = 2065, Forgetting = 2064, HomeWarp = 1, Request = 105, Accept = 2;
    // Orders a new thing for each call and uses that one, so a refused use leaves its thing in the
    // bag and doesn't stand in the way of the next call. place goes into the field padding, where
    // the server looks for the destination.
    const auto use = [&](int index, int place = 0) {
        CP_GM_Msg gift;
        gift.iType = 1; // an item
        gift.iIndex = index;
        gift.iCnt = 1;
        player.Send(gift);
        CP_ItemUse request;
        request.ItemIndex = index;
        request.u64ItemUnique = player.Await<SP_Item>()->item.i64unique;
        request.ItemCount = 1;
        request.padding = place;
        player.Send(request);
        return int{player.Await<SP_ItemUse>()->iResult};
    };
    EXPECT_NE(use(Home, 9999), SUCCESS);
    ASSERT_TRUE(player.WarpTo(FieldWarp));
    const Spot field = player.At;
    EXPECT_EQ(use(Home, HomeWarp), SUCCESS);
    ASSERT_TRUE(player.EnterMap());
    EXPECT_NE(player.At.X, field.X);

    // The scroll's task is none of the board's.
    CP_Request_Process board;
    // Four requests are taken from the board, so that it has to offer others. The one that a
    // scroll gives mustn't be among them, as it would otherwise be had without the scroll.
    board._i32Type = Accept;
    for (int request : {101, 102, 103, 104}) {
        board._i32QIDX = request;
        player.Send(board);
        EXPECT_EQ(player.Await<SP_Request_Process>()->_i32Result, SUCCESS);
    }
    player.Send(CP_Request_Process());
    const auto offer = player.Await<SP_Request_List>();
    ASSERT_TRUE(offer);
    for (const QuestInfo_Reqeust& task : offer->_i32Arr_RequestIndex) EXPECT_NE(task.iQIDX, Request);
    EXPECT_EQ(use(Task), SUCCESS);
    bool isTaken = false;
    const auto tasks = player.Await<SP_Request_List>();
    ASSERT_TRUE(tasks);
    // iCur is 0 when a request was taken and nothing was done for it yet. Comparing the number
    // alone wouldn't tell a taken one from one that is merely offered.
    for (const QuestInfo_Reqeust& task : tasks->_i32Arr_RequestIndex)
        isTaken = isTaken || (task.iQIDX == Request && task.iCur == 0);
    EXPECT_TRUE(isTaken);
    EXPECT_NE(use(Task), SUCCESS) << "it is taken already";

    EXPECT_NE(use(Forgetting), SUCCESS) << "nothing is spent yet";
    // The level brings the point that is spent right after. Only then is there something for the
    // scroll to take back, and the new values come as SP_CharStat.
    CP_GM_Msg level;
    level.iType = 12;
    level.iIndex = 2;
    player.Send(level);
    CP_CharStatUp points;
    points._iSTR = points._iDEX = points._iINT = points._iCON = points._iWIS = points._iCHA = Server::Hero::BaseStat;
    points._iSTR++;
    points._iAddStat = 1;
    player.Send(points);
    ASSERT_EQ(player.Await<SP_CharStatUp>()->iResult, SUCCESS);
    EXPECT_EQ(use(Forgetting), SUCCESS);
    EXPECT_TRUE(player.Await<SP_CharStat>());
}

// Passive skills lie in sets of their own. The skill is raised in one request to level 10, put
// into place 3 of the first set, and then the sets are changed to and fro.
TEST(GameServer, KeepsSetsOfSkillsThatAreAlwaysOn) {
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("장보고", 2));
    constexpr int Arrows = 1201, Place = 3, OfPassiveSkills = 2, Level = 12;
    CP_GM_Msg levels;
    levels.iType = Level;
    levels.iIndex = 15;
    player.Send(levels);
    CP_Skill_Upgrade2 raise;
    raise.iSkillID = Arrows;
    raise.iUpgradeSkillLevel = 10;
    player.Send(raise);
    ASSERT_EQ(player.Await<SP_Skill_Upgrade>()->iResultSkillLevel, 10);

    CP_QuickSlot put;
    put.type = static_cast<int>(CP_QuickSlot_Type::Regist_PassiveSkill);
    put.Index = Arrows;
    put.SlotNum = Place;
    player.Send(put);
    ASSERT_EQ(player.Await<SP_QuickSlot>()->iResult, SUCCESS);
    const auto choose = [&](int set) {
        CP_SKILL_SET request;
        request._iType = OfPassiveSkills;
        request._iPreset = set;
        player.Send(request);
        EXPECT_EQ(player.Await<SP_SKILL_SET>()->_iResult, SUCCESS);
        const auto news = player.Await<SP_QuickSlot>();
        // A change of set is told as changes of the slots. From the filled first set to the empty
        // second one the server reports that the skill is taken from its place, and on the way
        // back that it is put there again with the type of the first registration.
        return std::array{news->type, news->Index, news->SlotNum};
    };
    EXPECT_EQ(choose(1), (std::array{static_cast<int>(CP_QuickSlot_Type::Delete_PassiveSkill), Arrows, Place}));
    EXPECT_EQ(choose(0), (std::array{put.type, Arrows, Place}));
}

// A teacher's lesson needs the right book in the bag. The same request is sent three times:
// without the book, with it, and after the skill is known.
TEST(GameServer, TeachersTakeTheBook) {
    Server::StandIn server;
    Wanderer player(server);
    ASSERT_TRUE(player.Play("황진이", 2));
    constexpr int Herbalist = 3002, HerbalistWarp = 2, BookRow = 909, Teaches = 1005;
    ASSERT_TRUE(player.WarpTo(HerbalistWarp));
    auto learn = [&] {
        CP_Skill_Learn request;
        request.iSkillID = Teaches;
        player.Send(request);
        return player.Await<SP_Skill_Learn>()->iResult;
    };
    EXPECT_NE(learn(), SUCCESS);
    CP_ShopBuy buy;
    buy.iNpcIndex = Herbalist;
    buy.ItemShopBuy = {BookRow, 1};
    player.Send(buy);
    const uint64_t book = player.Await<SP_ShopBuy>()->ItemInfo.i64unique;
    EXPECT_EQ(learn(), SUCCESS);
    // It has to be this very copy that is gone, so the unique numbers are compared and not the
    // kind of thing.
    EXPECT_EQ(player.All<SP_Item_Del>().Last().u64ItemUnique, book);
    EXPECT_NE(learn(), SUCCESS) << "it is known by now";
}

// The first part follows a buff over its minute, the second the training of a skill and the return
// of what was spent on it.
TEST(GameServer, BuffsLastTheirTimeAndSkillsAreTrained) {
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("황진이", 2));
    constexpr int Eyes = 1203, EyesBuff = 2021, EyesMs = 60'000, Arrows = 1201, Blow = 1202;
    CP_Skill skill;
    skill.iSkillIndex = Eyes;
    player.Send(skill);
    const auto buff = player.Await<SP_BUFF_APPEAR>();
    ASSERT_TRUE(buff);
    EXPECT_EQ(buff->iBuffIndex, EyesBuff);
    EXPECT_EQ(buff->uRemainTime, static_cast<uint32_t>(EyesMs));
    // Checked after 30 seconds, when the buff has to last, and 60 seconds later, 90 after the
    // cast, when its end has to have been told. The check in between needs Settle, since it looks
    // for something that hasn't come.
    server.Pass(EyesMs / 2);
    player.Settle();
    EXPECT_TRUE(player.All<SP_BUFF_OFF>().Empty());
    server.Pass(EyesMs);
    EXPECT_EQ(player.Await<SP_BUFF_OFF>()->iBuffIndex, EyesBuff);

    const auto train = [&](int which, int exp) {
        CP_SKILL_EXP_UP request;
        request.i32SkillID = which;
        request.i32SkillExp = exp;
        player.Send(request);
        return *player.Await<SP_SKILL_EXP_UP>();
    };
    // 150 points are given: the first stage takes 100 of them, so the skill is at stage 1 with 50
    // towards the next.
    const SP_SKILL_EXP_UP trained = train(Arrows, 150); // the first stage takes 100
    EXPECT_EQ(trained.i32SkillProficiency, 1);
    EXPECT_EQ(trained.i32SkillExp, 50);
    // One point more than the player has left is refused, which shows that the store can't go
    // below 0.
    EXPECT_NE(train(Arrows, trained.i32UserSkillExp + 1).i32Result, SUCCESS);
    EXPECT_NE(train(Blow, 10).i32Result, SUCCESS); // it isn't learned
    CP_SKILL_PROFICIENCY_RESET reset;
    reset.i32SkillID = Arrows;
    player.Send(reset);
    EXPECT_NE(player.Await<SP_SKILL_PROFICIENCY_RESET>()->i32Result, SUCCESS); // without the charm
    constexpr int Item = 1, Charm = 9503;
    player.Order(Item, Charm);
    player.Send(reset);
    EXPECT_EQ(player.Await<SP_SKILL_PROFICIENCY_RESET>()->i32Result, SUCCESS);
    // Everything comes back, also the 100 that the finished stage has taken: what was left after
    // the training plus 150.
    EXPECT_EQ(player.Await<SP_SKILL_PROFICIENCY_EXP>()->i32SkillExp, trained.i32UserSkillExp + 150);
}

// Plays the first four quests of the story, one of each kind, with the refusals around them, and
// then checks over a new connection that the state is kept. The enum holds the types of
// CP_Quest_Process, where the story and side quests have different numbers for taking them.
TEST(GameServer, LeadsThroughTheFirstQuests) {
    enum { Accept = 1, Complete = 2, Reward = 3, Move = 4, Goal = 100, AcceptSide = 10, GiveUpSide = 11 };
    Server::StandIn server;
    Wanderer player(server);
    ASSERT_TRUE(player.Play("콩쥐"));
    EXPECT_EQ(player.All<SP_MyQuestInfo>().Last().quest_Main.iQIDX, 1);
    auto ask = [&](int type, int quest, uint32_t npc = 0) {
        CP_Quest_Process request;
        request.iType = type;
        request.iQIDX = quest;
        request.uUnique = npc;
        player.Send(request);
        for (;;) {
            auto answer = player.Await<SP_Quest_Process>();
            // Without an answer the record says -1. News of progress comes without bAnswer and is
            // passed over; isReached finds it later through All.
            if (!answer || answer->bAnswer) return answer.value_or(SP_Quest_Process{.iResult = -1});
        }
    };
    // Looks through all news so far, so it stays true once the quest was completed. It says
    // nothing about whether the reward was fetched.
    auto isReached = [&](int quest) {
        player.Settle();
        for (const auto& news : player.All<SP_Quest_Process>())
            if (news.iType == Complete && news.iQIDX == quest) return true;
        return false;
    };
    auto move = [&](int quest) { return ask(Move, quest).iResult == SUCCESS && player.EnterMap(); };
    // The move comes first, because the character to talk to has to be in view before Nearest can
    // give its field number. The answer is that of the talk.
    auto talk = [&](int quest, int npc) {
        EXPECT_TRUE(move(quest));
        return ask(Goal, quest, player.Nearest(npc)).iResult;
    };
    // Neither the second quest nor this side quest can be taken by a new character, since what
    // they require isn't done.
    EXPECT_EQ(ask(Accept, 2).iResult, ENUM_ALL_ERROR_QUEST_ERROR_QUEST_PREREQUISITE_ERROR);
    EXPECT_EQ(ask(AcceptSide, 1003).iResult, ENUM_ALL_ERROR_QUEST_ERROR_QUEST_PREREQUISITE_ERROR);

    // 1: a talk. Nothing is paid before.
    EXPECT_EQ(ask(Accept, 1).iResult, SUCCESS);
    EXPECT_EQ(ask(Reward, 1).iResult, ENUM_ALL_ERROR_QUEST_ERROR_NOTCLEAR_ERROR);
    EXPECT_EQ(ask(Goal, 1, 12345).iResult, ENUM_ALL_ERROR_QUEST_ERROR_TARGET_NULL);
    EXPECT_EQ(talk(1, 3001), SUCCESS);
    ASSERT_TRUE(isReached(1));
    // Taken before the reward is fetched. The list may be empty when no money has moved yet; then
    // the amount from entering the game is what the 100 are added to.
    const auto money = player.All<SP_Money>();
    // With the reward iVar carries the number of the next quest, so a client knows at once how the
    // story goes on.
    EXPECT_EQ(ask(Reward, 1).iVar, 2);
    EXPECT_EQ(player.All<SP_Money>().Last().i64Money - (money.Empty() ? player.Own.money : money.Last().i64Money), 100);
    // The count is that of the whole stack: a beginner has 20 potions and gets 5.
    EXPECT_EQ(player.All<SP_Item>().Last().item._ui32Count, 25u) << "five potions more";
    EXPECT_EQ(ask(Reward, 1).iResult, ENUM_ALL_ERROR_QUEST_ERROR_EMPTY_ERROR) << "once only";

    // 2: five hares, which count one by one.
    ASSERT_EQ(ask(Accept, 2).iResult, SUCCESS);
    for (int i = 0; i < 20 && !isReached(2); i++) {
        // The way back of this hunt is the quest's own move and not the usual warp, so the search
        // goes on where the quest wants it.
        ASSERT_TRUE(player.Hunt(2001, [&] { return move(2); }));
        server.Pass(3000);
    }
    List<int> counts;
    for (const auto& news : player.All<SP_Quest_Process>())
        if (news.iType == Goal && news.iQIDX == 2) counts.Add(news.iVar);
    // Every hare is told once and in order. A kill that counted double or one that was left out
    // would show in this list, though the quest would still be completed.
    EXPECT_EQ(counts, (List<int>{1, 2, 3, 4, 5}));
    EXPECT_EQ(ask(Reward, 2).iVar, 3);

    // 3: three of their skins, which are handed over.
    ASSERT_EQ(ask(Accept, 3).iResult, SUCCESS);
    // Skins don't have to drop with every kill, so there are more tries than skins. What lies
    // within three steps is picked up after each hunt.
    for (int i = 0; i < 40 && !isReached(3); i++) {
        ASSERT_TRUE(player.Hunt(2001, [&] { return move(3); }));
        player.Settle();
        // All also gives the loot from earlier rounds, so a pickup may be asked for something that
        // is gone. The answers aren't read, and the quest's own news decides when it is enough.
        for (const auto& loot : player.All<SP_FieldItem_Create>()) {
            CP_FieldItem_Pickup pickup;
            pickup.uFieldUnique = loot.uFieldUnique;
            if (Spot::Of(loot._position).StepsTo(player.At) <= 3) player.Send(pickup);
        }
        server.Pass(3000);
    }
    ASSERT_TRUE(isReached(3));
    EXPECT_EQ(ask(Reward, 3).iVar, 4);
    // Fetching the reward takes the skins from the bag; the last removal has to be theirs.
    EXPECT_EQ(player.All<SP_Item_Del>().Last().iItemIndex, 3001);

    // 4: the smith. Beside the story a side quest can be taken and given up.
    ASSERT_EQ(ask(Accept, 4).iResult, SUCCESS);
    EXPECT_EQ(talk(4, 3003), SUCCESS);
    EXPECT_EQ(ask(Reward, 4).iVar, 5);
    // The side quest is taken, refused a second time while it runs, given up, and taken once more
    // below. So giving up has to clear it completely.
    EXPECT_EQ(ask(AcceptSide, 1001).iResult, SUCCESS);
    EXPECT_EQ(ask(AcceptSide, 1001).iResult, ENUM_ALL_ERROR_QUEST_ERROR_PROGRESS_ERROR);
    EXPECT_EQ(ask(GiveUpSide, 1001).iResult, SUCCESS);

    // All of it is kept.
    EXPECT_EQ(ask(Accept, 5).iResult, SUCCESS);
    EXPECT_EQ(ask(AcceptSide, 1001).iResult, SUCCESS);
    player.Send(CP_RETURN_CHARSELECT());
    ASSERT_TRUE(player.Await<SP_RETURN_CHARSELECT>());
    Wanderer again(server);
    // The new connection comes with the token of the old one and no login. As the character has
    // gone back to the list before, a server and a character are chosen again.
    again.CharToken = player.CharToken;
    ASSERT_TRUE(again.Await<SP_Connected>() && again.SignOn(1) && again.ChooseServer());
    ASSERT_TRUE(again.Enter(player.Own.dwCharacterUnique));
    const SP_MyQuestInfo kept = again.All<SP_MyQuestInfo>().Last();
    EXPECT_EQ(kept.quest_Main.iQIDX, 5);
    EXPECT_TRUE(kept.quest_Main.bProgress);
    EXPECT_EQ(kept.quest_Sub[0].iQIDX, 1001);
}

// Its last quest asks for a way. Whoever goes it looks different to everybody from then on. Clients lock what begins
// with a later quest than the present one, so the end has a number behind all of them.
TEST(GameServer, TheStoryEndsWithTheChoiceOfAWay) {
    constexpr int Story = 11, Last = 26, Accept = 1, Reward = 3, Move = 4, OfGhosts = 2, Ghost = 81, Grade = 12;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server), neighbour(server, "test2");
    ASSERT_TRUE(player.Play("연오") && neighbour.Play("세오"));
    // The order puts the player at quest 26, so that the story before it needn't be played.
    player.Order(Story, Last);
    const auto ask = [&](int type, int way = 0) {
        CP_Quest_Process request;
        request.iType = type;
        request.iQIDX = Last;
        request.iSelectNum = way;
        player.Send(request);
        // Answers are told from other quest news by their type. The pair holds the result and
        // iVar, which carries the next quest when the reward is fetched; without an answer it is
        // (-1, 0).
        for (;;) {
            const auto answer = player.Await<SP_Quest_Process>();
            if (!answer || answer->iType == type)
                return answer ? std::pair(int{answer->iResult}, int{answer->iVar}) : std::pair(-1, 0);
        }
    };
    const auto isGhost = [&](const PC_Info_New& look) {
        // The look has two parts: the index of the figure, and eight bits from bit 9 of dwDetail.
        // A grade of 12 stands there as 12 << 9, which is 6144, and shifting and masking gives 12
        // again.
        return std::pair(look.GetOriginPCIndex(), static_cast<int>(look.dwDetail >> 9 & 0xFF)) ==
               std::pair(Ghost, Grade);
    };
    EXPECT_EQ(ask(Accept).first, SUCCESS);
    // Three things have to fail before the choice: moving on without a way, with a way that
    // doesn't exist, and fetching the reward. None of them may use up the choice that follows.
    EXPECT_NE(ask(Move).first, SUCCESS) << "without a choice";
    EXPECT_NE(ask(Move, 3).first, SUCCESS);
    EXPECT_NE(ask(Reward).first, SUCCESS);
    ASSERT_EQ(ask(Move, OfGhosts).first, SUCCESS);
    ASSERT_TRUE(player.EnterMap());
    EXPECT_NE(ask(Move, 1).first, SUCCESS) << "it is chosen";
    // The reward names quest 27, one behind the last. That quest isn't played, but its number
    // opens what clients lock until the story is over.
    EXPECT_EQ(ask(Reward), std::pair(int{SUCCESS}, Last + 1));
    // The neighbour stands by while it happens and gets it as news. Whoever meets the player later
    // has to see it in SP_Appear, which is checked at the end.
    const auto seen = neighbour.Await<SP_CHARACTER_UPGRADE>();
    ASSERT_TRUE(seen);
    EXPECT_EQ(std::tuple(uint32_t{seen->_ui32Fieldunique}, int{seen->_i32GradeJob}, int{seen->_i32OriginPcIndex}),
              std::tuple(uint32_t{player.Own.dwFieldUnique}, Grade, Ghost));

    // Leaves and enters again, because the change has to be in four places: the list of
    // characters, the own data, the state of the story and the look that is sent to others.
    player.Send(CP_RETURN_CHARSELECT());
    ASSERT_TRUE(player.Await<SP_RETURN_CHARSELECT>());
    const auto listed = player.ChooseServer();
    ASSERT_TRUE(listed && player.Enter(player.Own.dwCharacterUnique));
    EXPECT_EQ(listed->charInfo.pcIndex, Ghost);
    EXPECT_TRUE(isGhost(player.Own._PC_Info));
    EXPECT_EQ(player.All<SP_MyQuestInfo>().Last().quest_Main.iQIDX, Last + 1);
    neighbour.Settle();
    EXPECT_TRUE(isGhost(neighbour.All<SP_Appear>().Last()._PC_Info));
}

// Skipping leads to quest 6, and that has to be open to be taken right away. A second skip is
// refused, or the story could be set back to this point.
TEST(GameServer, WhoKnowsTheGameSkipsItsTutorial) {
    constexpr int After = 6;
    Server::StandIn server;
    Wanderer player(server);
    ASSERT_TRUE(player.Play("콩쥐"));
    player.Send(CP_TUTORIAL_SKIP());
    const auto answer = player.Await<SP_TUTORIAL_SKIP>();
    EXPECT_EQ(std::pair(int{answer->_i32Result}, int{answer->_iQuestIndex}), std::pair(int{SUCCESS}, After));
    CP_Quest_Process accept;
    accept.iType = 1;
    accept.iQIDX = After;
    player.Send(accept);
    EXPECT_EQ(player.Await<SP_Quest_Process>()->iResult, SUCCESS);
    player.Send(CP_TUTORIAL_SKIP());
    EXPECT_NE(player.Await<SP_TUTORIAL_SKIP>()->_i32Result, SUCCESS) << "it is over";
}

// The player dies twice. The first time he rises where he lies and pays for it, the second time he
// is brought back to the village for nothing.
TEST(GameServer, KillsAndRevives) {
    Server::StandIn server;
    Wanderer player(server);
    ASSERT_TRUE(player.Play("심청", 3));
    ASSERT_TRUE(player.WarpTo(4)); // among wolves
    // The window that opens with the death needs the news of it before.
    auto dies = [&] {
        server.Pass(90'000);
        if (!player.Await<SP_DeadInfos>()) return false;
        auto death = player.Await<SP_Die>();
        return death && death->dwFieldUnique_die == player.Own.dwFieldUnique;
    };
    ASSERT_TRUE(dies());
    EXPECT_EQ(player.StepTo({player.At.X + 1, player.At.Y}), ENUM_ALL_ERROR_MOVE_TILE_MOVE_DIE_OR_WARP);

    CP_Resurrection revival;
    revival.iType = 1; // on the spot, for diamonds
    player.Send(revival);
    ASSERT_TRUE(player.Await<SP_Resurrection>());
    // On the spot there is no map to load, so the player appears at once. EnterMap would wait here
    // for an order that doesn't come; in the second case it is needed.
    ASSERT_TRUE(player.Await<SP_MyAppear>());
    player.Settle();
    // The first and the last news of diamonds are compared, so the price of 100 is independent of
    // how many the player began with.
    EXPECT_EQ(player.All<SP_Ruby>().Last().iRuby, player.All<SP_Ruby>().First().iRuby - 100);
    EXPECT_GT(player.All<SP_UpdateMyHP_MP_PC>().Last().iCurHP, 0);

    ASSERT_TRUE(dies());
    revival.iType = 0;
    player.Send(revival);
    ASSERT_TRUE(player.Await<SP_Resurrection>());
    ASSERT_TRUE(player.EnterMap());
    EXPECT_EQ(player.At, (Spot{156, 44}));
    // One step shows that the player is alive again and that the server has him where the client
    // does.
    EXPECT_EQ(player.StepTo({157, 44}), 0);
}

// Checks that the server reckons steps itself: two tiles at once are refused and the player stays.
// Then a warp leads to another map, whose exit leads back on foot.
TEST(GameServer, ChecksStepsAndLeadsThroughExits) {
    Server::StandIn server;
    Wanderer player(server);
    ASSERT_TRUE(player.Play("전우치"));
    const Spot start = player.At;
    EXPECT_EQ(player.StepTo({start.X + 2, start.Y}), ENUM_ALL_ERROR_MOVE_TILE_MOVE_OVER_POS);
    EXPECT_EQ(player.At, start);
    ASSERT_TRUE(player.WarpTo(5));
    EXPECT_EQ(player.Map, 201);
    EXPECT_LT(player.All<SP_Money>().Last().i64Money, player.Own.money);
    // Walks along the row y = 55 until x = 118. Every step has to be accepted, also the last one,
    // which sets foot on the exit. The order to load the other map comes as a consequence of that
    // step, without any request.
    for (int x = player.At.X + 1; x <= 118; x++) ASSERT_EQ(player.StepTo({x, 55}), 0) << x;
    ASSERT_TRUE(player.EnterMap());
    EXPECT_EQ(player.Map, 101);
    EXPECT_EQ(player.At, (Spot{14, 47}));
    EXPECT_EQ(player.StepTo({14, 48}), 0);
}

// The refusals have their own codes: too low a level for the second dungeon, an unknown number,
// and a second entry while already inside. After leaving, the player has to stand on the tile from
// which he has entered.
TEST(GameServer, LeadsIntoDungeonsAndBack) {
    Server::StandIn server;
    Wanderer player(server);
    ASSERT_TRUE(player.Play("장화"));
    const int home = player.Map;
    const Spot at = player.At;
    const auto enter = [&](int dungeon) {
        CP_Dungeon_Start request;
        request.iDungeonID = dungeon;
        request.iDungeonFloor = 1;
        player.Send(request);
        return player.Await<SP_Dungeon_Start>().value_or(SP_Dungeon_Start());
    };
    EXPECT_EQ(enter(2).iResult, ENUM_ALL_ERROR_DUNGEON_ERROR_LEVEL);
    EXPECT_EQ(enter(999).iResult, ENUM_ALL_ERROR_FAILED);
    // The first visit has the full hour. Entering is answered before the map is loaded, so
    // EnterMap follows.
    EXPECT_EQ(enter(1).uRemainSec, 3600u);
    ASSERT_TRUE(player.EnterMap());
    EXPECT_NE(player.Map, home);
    EXPECT_EQ(enter(1).iResult, ENUM_ALL_ERROR_DUNGEON_ERROR_TRYING);
    CP_CASH_ITEM_WARP place;
    // Asks to remember the present place for a later warp, which has to be refused inside a
    // dungeon.
    place._i32Type = static_cast<int>(CP_CASH_ITEM_WARP_enum_Type::Regist_CurPos);
    player.Send(place);
    EXPECT_EQ(player.Await<SP_CASH_ITEM_WARP>()->_i32Result, ENUM_ALL_ERROR_CASH_WARP_MAP_NOT_FIELD)
        << "a charm would lead back without its price and its end";
    player.Send(CP_Dungeon_Out());
    ASSERT_TRUE(player.Await<SP_Dungeon_Proc>());
    ASSERT_TRUE(player.EnterMap());
    EXPECT_EQ(std::pair(player.Map, player.At), std::pair(home, at));
}

// Each kind of place has its own requests, but the same way in and home, also for who signs out there.
TEST(GameServer, LeadsIntoPlacesOfEveryKind) {
    // One helper goes in, checks the map, goes out and compares the place with home. The kinds of
    // places differ only in the records that are given to it. Home is taken after the orders, so
    // map and tile are those from which each visit starts.
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("심청"));
    constexpr int Item = 1, Money = 10, Level = 12, PartyTicket = 3408;
    CP_GM_Msg order;
    // The level opens the places, the money pays for them and the ticket is for the party's
    // dungeon. Each order is confirmed before the next, so a later refusal can't come from a
    // missing gift.
    for (const auto& [type, amount] : {std::pair(Level, 29), {Money, 1'000'000}, {Item, PartyTicket}}) {
        order.iType = type;
        order.iIndex = amount;
        player.Send(order);
        ASSERT_EQ(player.Await<SP_GM_Msg>()->iFailType, 0);
    }
    const std::pair home(player.Map, player.At);
    // Takes any pair of request records. An ASSERT in here ends this call and not the test, so
    // after a failure the next visit is still tried and map tells in the message which one went
    // wrong.
    const auto visit = [&](int map, const auto& in, const auto& out) {
        player.Send(in);
        ASSERT_TRUE(player.EnterMap()) << map;
        EXPECT_EQ(player.Map, map);
        player.Send(out);
        ASSERT_TRUE(player.EnterMap()) << map;
        EXPECT_EQ(std::pair(player.Map, player.At), home) << map;
    };
    const auto dungeon = [](int number) {
        CP_Dungeon_Start request;
        request.iDungeonID = number;
        request.iDungeonFloor = 1;
        return request;
    };
    for (const auto& [number, map] :
         {std::pair(1, 401), {3, 402}, {5, 405}, {6, 406}, {9, 408}, {10, 409}, {31, 413}, {101, 441}, {102, 442}})
        visit(map, dungeon(number), CP_Dungeon_Out());
    CP_DAILY_DUNGEON_START daily;
    daily.i32DailyDungeonIndex = 51;
    daily.i32DailyDungeonFloor = 1;
    visit(402, daily, CP_DAILY_DUNGEON_OUT());
    CP_PARTY_DUNGEON_SETTING party;
    party.i32PartyDungeonIndex = party.i32PartyDungeonDifficulty = 1;
    visit(403, party, CP_PARTY_DUNGEON_OUT());
    // The tower uses one record for both ways: type 0 with a floor goes in, type 1 goes out.
    CP_INFINITYTOWER_ENTER floor, down;
    floor.i32SelectFloor = 1;
    down.iType = 1;
    visit(404, floor, down);
    CP_ENTER_BOSS_RAID raid;
    raid.i32BossIndex = raid.i32Floor = 1;
    // Asks for the number of visits that are left. It has to be 3, 2 and 1 before the three
    // visits, and the fourth request is refused for the count.
    const auto raidsLeft = [&] {
        player.Send(CP_BOSS_RAID_INFO());
        return int{player.Await<SP_BOSS_RAID_INFO>()->i32RemainEnterCount};
    };
    for (int left = 3; left > 0; left--) {
        EXPECT_EQ(raidsLeft(), left);
        visit(407, raid, CP_EXIT_BOSS_RAID());
    }
    player.Send(raid);
    EXPECT_EQ(player.Await<SP_ENTER_BOSS_RAID>()->i32Result, ENUM_ALL_ERROR_DUNGEON_ERROR_COUNT);
    // Again one record for both ways, with type 2 for the way out.
    CP_TAVRIN_CASTLE_BATTLEMAP battle, escape;
    battle.i32CastleIndex = escape.i32CastleIndex = 1;
    escape.i32Type = 2;
    visit(901, battle, escape);
    visit(902, CP_CASTLE_ENTER(), CP_Dungeon_Out());
    visit(431, CP_WORLDBANGPA_ENTER(), CP_WORLDBANGPA_OUT());
    player.Send(CP_CASTLE_ENTER()); // or over the bridge on foot
    ASSERT_TRUE(player.EnterMap());
    // Walks to the left until x = 28, where the bridge ends at an exit. It has to lead home as
    // well, though no request to leave was sent.
    for (int x = player.At.X - 1; x >= 28; x--) ASSERT_EQ(player.StepTo({x, player.At.Y}), 0) << x;
    ASSERT_TRUE(player.EnterMap());
    EXPECT_EQ(std::pair(player.Map, player.At), home);

    player.Send(dungeon(6)); // and away from there
    ASSERT_TRUE(player.EnterMap());
    // Signing out inside a dungeon ends the visit for this character: it is put back at home and
    // not into the dungeon when it is chosen again.
    player.Send(CP_RETURN_CHARSELECT());
    ASSERT_TRUE(player.Await<SP_RETURN_CHARSELECT>() && player.ChooseServer());
    ASSERT_TRUE(player.Enter(player.Own.dwCharacterUnique));
    EXPECT_EQ(std::pair(player.Map, player.At), home);
}

// Time in a dungeon consists of a daily part and a part that was bought. The test uses some of it,
// buys more while inside, leaves and enters again to see which part was used.
TEST(GameServer, KeepsPaidTimeAndLivesInDungeons) {
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("바리"));
    constexpr int Item = 1, Incense = 3951, PartyTicket = 3408;
    player.Order(Item, PartyTicket);
    player.Order(Item, Incense);
    player.Settle();
    // The incense is ordered last so that it is the last thing in the news. The next line makes
    // sure of it.
    const ItemInfo_New incense = player.All<SP_Item>().Last().item;
    ASSERT_EQ(incense.iIndex, Incense);
    CP_Dungeon_Start cave;
    cave.iDungeonID = cave.iDungeonFloor = 1;
    player.Send(cave);
    ASSERT_TRUE(player.EnterMap());
    server.Pass(600'000);
    CP_ItemUse use;
    use.ItemIndex = Incense;
    use.u64ItemUnique = incense.i64unique;
    use.ItemCount = 1;
    player.Send(use);
    ASSERT_EQ(player.Await<SP_ItemUse>()->iResult, SUCCESS);
    player.Settle();
    const SP_Dungeon_Proc told = player.All<SP_Dungeon_Proc>().Last();
    EXPECT_EQ(told.iDungeonID, 1) << "others have the same map";
    // In seconds: the hour of the day, 1200 that the player has beside it, the hour from the
    // incense, less the ten minutes that have passed. That makes 7800, with some room for steps of
    // the server's clock.
    EXPECT_NEAR(told.uVar, 3600 + 1200 + 3600 - 600, 10);
    player.Send(CP_Dungeon_Out());
    ASSERT_TRUE(player.EnterMap());
    player.Send(CP_Dungeon_Info());
    const auto left = player.Await<SP_Dungeon_Info>();
    EXPECT_EQ(std::pair(int{left->_i32WaveDungeonRemainCount}, int{left->_i32WaveDungeonExtraCount}), std::pair(3, 1));
    player.Send(cave);
    const auto second = player.Await<SP_Dungeon_Start>();
    // On the second visit the daily part is down to 3000 seconds while the other part is whole:
    // 1200 + 3600 = 4800. So the daily time is used first, and a new visit doesn't fill it up
    // again.
    EXPECT_NEAR(second->uRemainSec, 3600 - 600, 10) << "an hour is for the whole day";
    EXPECT_EQ(second->uRemainSecAdd, 1200u + 3600u);
    ASSERT_TRUE(player.EnterMap());
    player.Send(CP_Dungeon_Out());
    ASSERT_TRUE(player.EnterMap());

    // Who lies dead when it ends goes on alive.
    CP_PARTY_DUNGEON_SETTING party;
    party.i32PartyDungeonIndex = party.i32PartyDungeonDifficulty = 1;
    player.Send(party);
    ASSERT_TRUE(player.EnterMap());
    // Five minutes among the monsters without striking back are meant to kill him. Then he leaves
    // while he lies there, and the step at the end shows that he can walk at home.
    server.Pass(300'000);
    ASSERT_TRUE(player.Await<SP_DeadInfos>());
    player.Send(CP_PARTY_DUNGEON_OUT());
    ASSERT_TRUE(player.EnterMap());
    EXPECT_EQ(player.StepTo({player.At.X + 1, player.At.Y}), 0);
}

// Wins a floor of the tower with a full bag. What fits is given, the rest comes by mail, and the
// win opens the next floor, also in the older window that shows the same tower.
TEST(GameServer, PaysWhoWinsADungeon) {
    constexpr int Long = 1'000'000'000, Month = 31 * 24 * 3600; // ago
    // The world's clock is set far back. A limit that was reckoned from the clock of the machine
    // would be much later than a month after this date and would fail the check below.
    Server::StandIn server(Server::Options{.Operators = {"test1"}, .Date = Long});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("홍련"));
    CP_GM_Msg order;
    order.iType = 12;
    order.iIndex = 60; // levels
    player.Send(order);
    player.Await<SP_GM_Msg>();
    order.iType = 1;
    order.iIndex = 1012; // swords, until the bag is full
    // Each sword takes a place of its own in the bag, so orders are repeated until one fails. This
    // has to happen before the win, since the mail is sent only for what finds no room.
    do player.Send(order);
    while (player.Await<SP_GM_Msg>()->iFailType == 0);
    CP_INFINITYTOWER_ENTER floor;
    floor.i32SelectFloor = 2;
    player.Send(floor);
    EXPECT_NE(player.Await<SP_INFINITYTOWER_ENTER>()->iResult, SUCCESS) << "the first one isn't won";
    floor.i32SelectFloor = 1;
    player.Send(floor);
    ASSERT_TRUE(player.EnterMap());
    // Three kills win the floor. The hunt needs no way back, as the warp to the field would leave
    // the tower, so it merely goes on where it is. The short time after that lets the server
    // notice that nobody is left.
    for (int kills = 0; kills < 3; kills++) ASSERT_TRUE(player.Hunt(2003, [] { return true; }));
    server.Pass(100);
    player.Settle();
    const auto results = player.All<SP_INFINITYTOWER_RESULT>();
    ASSERT_EQ(results.Count(), 1);
    EXPECT_EQ(std::pair(int{results[0].iItemID[0]}, int{results[0].iItemCount[0]}), std::pair(3901, 1));
    player.Send(CP_Mail_List()); // what found no room waits there
    const Mail waiting = player.Await<SP_Mail_List>()->m_MailList[0];
    // One mail holds both things: their indices are in the first two places of m_dwVar1.
    EXPECT_EQ(waiting.m_dwVar1[0], 2002);
    EXPECT_EQ(waiting.m_dwVar1[1], 3911);
    EXPECT_LT(waiting.m_dwLimitTime, static_cast<uint32_t>(Long + Month)) << "by the world's time";
    for (int level : {1001, 1002, 1003})
        EXPECT_EQ(player.ClaimMission(level), SUCCESS) << "a full bag refuses nothing, and the level counts at once";
    player.Send(CP_INFINITYTOWER_INFO());
    EXPECT_EQ(player.Await<SP_INFINITYTOWER_INFO>()->i32CurrentFloor, 2);
    // The type decides what happens with the floor that is already won: 2 goes on to the next one
    // without leaving, 1 leads out.
    floor.iType = 2; // the next one
    player.Send(floor);
    ASSERT_TRUE(player.EnterMap());
    floor.iType = 1; // out
    player.Send(floor);
    ASSERT_TRUE(player.EnterMap());

    // The older window knows the same tower, and only as far as the player has come.
    const auto known = [&] {
        player.Send(CP_SURYUN_INFO());
        return player.Await<SP_SURYUN_INFO>().value_or(SP_SURYUN_INFO());
    };
    const int tries = known().iTryCount;
    EXPECT_EQ(known().iCurrentFloor, 2);
    CP_SURYUN_TRY cave;
    cave.iType = 1;
    cave.iFloor = 3;
    // A floor beyond the next one gets no answer at all. An awaited answer would never come, so a
    // request for information is sent behind it: when that is answered and no SP_SURYUN_TRY has
    // come, the try was passed over.
    player.Send(cave);
    player.Send(CP_SURYUN_INFO()); // the next answer
    EXPECT_EQ(player.Await<SP_SURYUN_INFO>()->iCurrentFloor, 2);
    EXPECT_TRUE(player.All<SP_SURYUN_TRY>().Empty());
    cave.iFloor = 2;
    player.Send(cave);
    ASSERT_TRUE(player.EnterMap());
    // The successful entry has used one try, the refused one none.
    EXPECT_EQ(known().iTryCount, tries - 1);
}

// Visits the same dungeon twice within a week and wins the first wave both times. The second win
// has to leave the reward and the progress as they are. Hare and Potion have the same number,
// since monsters and things are counted separately.
TEST(GameServer, EachWavePaysOnceAWeek) {
    constexpr int Waves = 10, Hare = 2001, Potion = 2001, Level = 12;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("홍련"));
    player.Order(Level, 60);
    const auto progress = [&] {
        player.Send(CP_Dungeon_Info());
        return int{player.Await<SP_Dungeon_Info>()->_i32WaveDungeonRewardProgress};
    };
    // Looks for the last news of a potion stack, whose count is the whole stack. It stays as it
    // was when no potions came, and that is what the comparison at the end uses. Loot on the
    // ground isn't picked up, so it can't disturb this.
    const auto potions = [&] {
        int count = 0;
        for (const auto& news : player.All<SP_Item>())
            if (news.item.iIndex == Potion) count = static_cast<int>(news.item._ui32Count);
        return count;
    };
    EXPECT_EQ(progress(), 0);
    int held = 0;
    for (int visit = 0; visit < 2; ++visit) {
        CP_Dungeon_Start request;
        request.iDungeonID = Waves;
        request.iDungeonFloor = 1;
        player.Send(request);
        ASSERT_TRUE(player.EnterMap());
        for (int kills = 0; kills < 3; ++kills) ASSERT_TRUE(player.Hunt(Hare, [] { return true; }));
        server.Pass(100);
        // The answer to this request comes after the news of the reward, so potions can be read
        // without another Settle.
        EXPECT_EQ(progress(), 1);
        if (visit == 0) held = potions();
        player.Send(CP_Dungeon_Out());
        ASSERT_TRUE(player.EnterMap());
    }
    EXPECT_GT(held, 0);
    EXPECT_EQ(potions(), held) << "it was paid before";
}

// A card raises the attack as long as the visit lasts. One may be chosen for each wave, the
// effects of two waves add up, and all of it is gone after leaving.
TEST(GameServer, ACardOfTheWavesHelpsUntilTheyEnd) {
    constexpr int Waves = 10, Level = 12, Fire = 1, Ice = 2;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("홍련"));
    player.Order(Level, 60);
    // The first of the 32 bit values from the last SP_CharStat. Settle is needed because the
    // values are sent as news after the card was accepted.
    const auto attack = [&] {
        player.Settle();
        return int{player.All<SP_CharStat>().Last().balanceInfo._i32PartsArray[0]};
    };
    const auto takes = [&](int card) {
        CP_WAVE_DUNGEON_CARD_SELECT request;
        request._i32Index = card;
        player.Send(request);
        return player.Await<SP_WAVE_DUNGEON_CARD_SELECT>()->_i32Result == 1;
    };
    const int before = attack();
    EXPECT_FALSE(takes(Fire)) << "only there";
    CP_Dungeon_Start request;
    request.iDungeonID = Waves;
    request.iDungeonFloor = 1;
    player.Send(request);
    ASSERT_TRUE(player.EnterMap());
    EXPECT_TRUE(takes(Fire));
    const int first = attack();
    EXPECT_GT(first, before);
    EXPECT_FALSE(takes(Ice)) << "one is enough";
    // The first offer comes with entering, the second after the wave is beaten. Counting them
    // shows that the refused second card hasn't brought another offer.
    const auto offers = [&] { return player.All<SP_WAVE_DUNGEON_CARD_INFO>().Count(); };
    EXPECT_EQ(offers(), 1);
    for (int kills = 0; kills < 3; ++kills) ASSERT_TRUE(player.Hunt(2001, [] { return true; }));
    server.Pass(100);
    player.Settle();
    EXPECT_EQ(offers(), 2) << "the next wave brings another";
    EXPECT_TRUE(takes(Fire));
    EXPECT_GT(attack(), first);
    player.Send(CP_Dungeon_Out());
    ASSERT_TRUE(player.EnterMap());
    EXPECT_EQ(attack(), before);
}

// Two players on one map hear of each other: what was there before the second one came, and what
// each does afterwards.
TEST(GameServer, ShowsPlayersToEachOther) {
    Server::StandIn server;
    Wanderer first(server, "test1"), second(server, "test2");
    ASSERT_TRUE(first.Play("견우"));
    CP_Skill strengthens;
    // The buff has to begin before the second player enters. She can then know of it only because
    // the server tells newcomers what already lasts, and not from the moment of the cast.
    strengthens.iSkillIndex = 1103;
    first.Send(strengthens);
    ASSERT_TRUE(first.Await<SP_BUFF_APPEAR>());
    ASSERT_TRUE(second.Play("직녀", 2));
    EXPECT_EQ(second.Await<SP_BUFF_APPEAR>()->uFieldUnique, first.Own.dwFieldUnique) << "it began before she came";
    auto seen = first.Await<SP_Appear>();
    ASSERT_TRUE(seen);
    EXPECT_EQ(seen->_PC_Info.name, "직녀");
    EXPECT_EQ(second.All<SP_Appear>()[0]._PC_Info.name, "견우");
    ASSERT_EQ(second.StepTo({157, 45}), 0);
    // The place is compared in its packed form, as the record carries it.
    EXPECT_EQ(first.Await<SP_Move>()->_poition, (Spot{157, 45}.Packed()));
    CP_Chat line;
    line.Msg = "반가워요";
    first.Send(line);
    EXPECT_EQ(second.Await<SP_Chat>()->Msg, "반가워요");
    // Out of sight, and back again.
    ASSERT_TRUE(second.WarpTo(FieldWarp));
    // Leaving by a warp is told to the one who stays. Warp 1 leads back to the village, where he
    // has to see her appear anew.
    EXPECT_EQ(first.Await<SP_DisAppear>()->dwFieldUnique, second.Own.dwFieldUnique);
    ASSERT_TRUE(second.WarpTo(1));
    EXPECT_TRUE(first.Await<SP_Appear>());
}

// The player is put onto the raid's map and doesn't walk. The boss has to be among the monsters
// that are announced right after the arrival.
TEST(GameServer, RaidsAreSeenFromAfar) {
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("견우"));
    constexpr int Warp = 2, Raid = 407, Boss = 2009;
    CP_GM_Msg order;
    order.iType = Warp;
    order.iIndex = Raid;
    order.iCnt = 62;
    order.iCnt2 = 44;
    player.Send(order);
    ASSERT_TRUE(player.EnterMap());
    player.Settle();
    const auto seen = player.All<SP_NPCAppear>();
    EXPECT_TRUE(std::ranges::any_of(seen, [](const auto& npc) { return npc._NpcIndex == Boss; }));
}

// Follows a fight between two players: not allowed in the village, allowed outside, remembered in
// both books, and followed by a revenge. It ends with the leap, a skill that moves the attacker,
// tried against a player and a monster.
TEST(GameServer, PlayersFightOutsideOfVillages) {
    Server::StandIn server(Server::Options{.Operators = {"test1", "test2"}});
    Wanderer first(server, "test1"), second(server, "test2");
    ASSERT_TRUE(first.Play("견우", 6) && second.Play("직녀"));
    const auto go = [](Wanderer& player, Spot to) {
        CP_GM_Msg order;
        order.iType = 2;
        order.iIndex = 101;
        order.iCnt = to.X;
        order.iCnt2 = to.Y;
        player.Send(order);
        return player.EnterMap();
    };
    // A second goes by before each blow, so that the refusal for too early a blow can't be
    // mistaken for another. Whatever isn't refused with NOT_TARGET counts as let through, whether
    // it hurt or not.
    const auto hits = [&] {
        server.Pass(1000);
        first.Strike(second.Own.dwFieldUnique);
        return first.Await<SP_Attack>()->_result != ENUM_ALL_ERROR_ATTACK_NOT_TARGET;
    };
    ASSERT_TRUE(go(first, {156, 44}) && go(second, {157, 44}));
    CP_PK_MODE mode;
    mode.i32Mode = 1;
    first.Send(mode);
    EXPECT_FALSE(hits()) << "not in the village";

    // Who comes later knows him, too, and hears of himself.
    Wanderer third(server, "test3");
    ASSERT_TRUE(third.Play("나그네"));
    third.Settle();
    std::map<uint32_t, bool> fights;
    // Later news about the same player replaces earlier news, so the map holds the latest state
    // for each. The newcomer has to be told of the two who were there and of himself.
    for (const SP_Tendency& news : third.All<SP_Tendency>()) fights[news.dwFieldUnique] = news.pkMode;
    EXPECT_EQ(fights, (std::map<uint32_t, bool>{{first.Own.dwFieldUnique, true},
                                                {second.Own.dwFieldUnique, false},
                                                {third.Own.dwFieldUnique, false}}));
    // The same mode, but on a tile outside of the village. One blow is enough to make the attacker
    // known to his victim as somebody against whom she defends herself.
    ASSERT_TRUE(go(first, {118, 49}) && go(second, {119, 49}));
    EXPECT_TRUE(hits());
    EXPECT_EQ(second.Await<SP_Self_Defence_Appear>()->_uin32FieldUnique, first.Own.dwFieldUnique);
    constexpr int Leap = 1611, OwnDash = 3;
    CP_Skill skill;
    skill.iSkillIndex = Leap;
    skill.dwFieldUnique = second.Own.dwFieldUnique;
    first.Send(skill);
    EXPECT_EQ(first.Await<SP_Skill>()->_result, 0u);

    // Who falls hears the winner's words, finds the fight in the book, and comes back for revenge.
    const auto hasFallen = [&] {
        second.Settle();
        return !second.All<SP_DeadInfos>().Empty();
    };
    // Goes on until the victim has fallen, at most a hundred blows. Nobody has written any words,
    // so the winner's are the ones that everybody begins with.
    for (int blows = 0; blows < 100 && !hasFallen(); blows++) hits();
    ASSERT_TRUE(hasFallen());
    EXPECT_EQ(std::string(second.All<SP_DeadInfos>().Last().strKillMsg), "한 수 배웠소.");
    EXPECT_EQ(first.Await<SP_PcKill>()->iKillCnt, 1);
    constexpr int Ordinary = 3, Killer = 4;
    // The first news about grades is from before the fight and shows an ordinary player. After the
    // death some later news has to name the first player as a killer.
    EXPECT_EQ(second.All<SP_Tendency>()[0].tendency, Ordinary);
    second.Settle();
    const auto grades = second.All<SP_Tendency>();
    EXPECT_TRUE(std::ranges::any_of(grades, [&](const SP_Tendency& news) {
        return news.dwFieldUnique == first.Own.dwFieldUnique && news.tendency == Killer;
    }));
    // The newest entry is the first of the list. Winner and loser each have one about the same
    // fight; bit 12 tells the two apart, set for the one who has killed.
    const auto newest = [](Wanderer& player) {
        player.Send(CP_KillingBook_List());
        return player.Await<SP_KillingBook_List>()->m_KillingBookList[0];
    };
    constexpr uint32_t HasKilled = 1 << 12;
    EXPECT_EQ(newest(first)._ui32DetailInfo & HasKilled, HasKilled);
    const KillingBookRecord_New defeat = newest(second);
    EXPECT_EQ(std::string(defeat.m_TargetName), "견우");
    EXPECT_EQ(defeat._ui32DetailInfo & HasKilled, 0u);
    // An unfilled request means the free way back to the village, so a map is loaded.
    second.Send(CP_Resurrection());
    ASSERT_TRUE(second.EnterMap());
    CP_GM_Msg silver;
    silver.iType = 17;
    silver.iIndex = 100;
    second.Send(silver);
    CP_Revenge revenge;
    // The revenge names its entry by the time of the fight and the number of the other player. It
    // leads to the place where the enemy stands, and the entry can't be used for it a second time.
    revenge._ui32RecordTimestamp = defeat._ui32TimeStamp;
    revenge._ui32RecordCharUnique = defeat._ui32Unique;
    second.Send(revenge);
    EXPECT_EQ(second.Await<SP_Revenge>()->iResult, SUCCESS);
    ASSERT_TRUE(second.EnterMap());
    EXPECT_EQ(second.At, first.At);
    second.Send(revenge);
    EXPECT_NE(second.Await<SP_Revenge>()->iResult, SUCCESS) << "once";

    mode.i32Mode = 0;
    first.Send(mode);
    EXPECT_FALSE(hits()) << "nobody hits by mistake";

    // A leap to a monster ends beside it.
    ASSERT_TRUE(first.WarpTo(FieldWarp));
    std::optional<Spot> landed;
    for (int tries = 0; tries < 60 && !landed; tries++) {
        const uint32_t boar = first.Nearest(2002);
        const Spot to = first.SpotOf(boar);
        // Goes towards the boar one step at a time until it is at most six steps away, with the
        // same signs as in WalkNear. A refused step only costs a try, of which there are sixty.
        if (boar != 0 && to.StepsTo(first.At) > 6) {
            first.StepTo({first.At.X + (to.X > first.At.X) - (to.X < first.At.X),
                          first.At.Y + (to.Y > first.At.Y) - (to.Y < first.At.Y)});
            continue;
        }
        CP_Skill leap;
        leap.iSkillIndex = Leap;
        leap.dwFieldUnique = boar;
        first.Send(leap);
        first.Settle();
        for (const SP_Move& move : first.All<SP_Move>())
            if (move._i32Type == OwnDash) landed = Spot::Of(move._poition);
        server.Pass(5000);
    }
    ASSERT_TRUE(landed);
    EXPECT_GT(landed->StepsTo(first.At), 0);
    // A step onto the tile where the server already has him is accepted. Had he stayed behind, a
    // place several tiles away would be refused as too far. This also brings At up to date.
    EXPECT_EQ(first.StepTo(*landed), 0) << "it stands there by now";
}

// Healing and cleansing are told apart by whom they reach. The doctor poisons the monk, who
// cleanses himself; later the monk heals himself as long as the two are strangers, and the doctor
// once they are in a party.
TEST(GameServer, MonksHealAndCleanseTheirParty) {
    constexpr int Monk = 4, Doctor = 5, Item = 1, Warp = 2, Field = 101, Make = 0, Invite = 2, Join = 12;
    constexpr int Poisons = 1501, Heals = 1406, Cleanses = 1405, CleansingBook = 2110;
    Server::StandIn server(Server::Options{.Operators = {"test1", "test2"}});
    Wanderer monk(server, "test1"), doctor(server, "test2");
    ASSERT_TRUE(monk.Play("사명당", Monk) && doctor.Play("허준", Doctor));
    const auto go = [](Wanderer& player, Spot to) {
        CP_GM_Msg order;
        order.iType = Warp;
        order.iIndex = Field;
        order.iCnt = to.X;
        order.iCnt2 = to.Y;
        player.Send(order);
        return player.EnterMap();
    };
    ASSERT_TRUE(go(monk, {118, 49}) && go(doctor, {119, 49}));
    // A cast brings two records: the first says that it begins, the second whom it has reached.
    // The second one is returned as a field number, or 0 when nobody was reached. Twenty seconds
    // go by before, so the skill is ready each time.
    const auto cast = [&](Wanderer& player, int skill, const Wanderer& target) {
        server.Pass(20'000); // it needs its time
        CP_Skill request;
        request.iSkillIndex = static_cast<uint32_t>(skill);
        request.dwFieldUnique = target.Own.dwFieldUnique;
        player.Send(request);
        player.Await<SP_Skill>();
        const auto hit = player.Await<SP_Skill>();
        return hit ? uint32_t{hit->dwFieldUnique2} : 0;
    };
    const auto life = [](Wanderer& player) {
        player.Settle();
        return int{player.All<SP_UpdateMyHP_MP_PC>().Last().iCurHP};
    };

    // The doctor's needles may poison, which hurts with every second.
    CP_PK_MODE mode;
    mode.i32Mode = 1;
    doctor.Send(mode);
    const auto isPoisoned = [&] {
        monk.Settle();
        return !monk.All<SP_BUFF_APPEAR>().Empty();
    };
    // The poison works by chance, so the needles are repeated up to forty times. Only the first
    // buff matters; the monk has none before.
    for (int tries = 0; tries < 40 && !isPoisoned(); tries++) cast(doctor, Poisons, monk);
    ASSERT_TRUE(isPoisoned());
    server.Pass(1000);
    const auto hurt = monk.Await<SP_Debuff_UpdateHP>();
    ASSERT_TRUE(hurt);
    // The poison takes 4 of his life with each turn, and one second is enough for the first.
    EXPECT_EQ(hurt->iDamage, 4u);

    // The monk takes that away with a skill that his book teaches.
    monk.Order(Item, CleansingBook);
    CP_ItemUse use;
    use.ItemIndex = CleansingBook;
    use.u64ItemUnique = monk.Await<SP_Item>()->item.i64unique;
    use.ItemCount = 1;
    monk.Send(use);
    EXPECT_EQ(monk.Await<SP_Skill_Upgrade>()->iSkillID, Cleanses);
    CP_Skill cleansing;
    cleansing.iSkillIndex = Cleanses;
    cleansing.dwFieldUnique = monk.Own.dwFieldUnique;
    monk.Send(cleansing);
    EXPECT_TRUE(monk.Await<SP_BUFF_OFF>());

    // He heals the doctor once they are a party, and himself before.
    mode.i32Mode = 0;
    doctor.Send(mode);
    mode.i32Mode = 1;
    monk.Send(mode);
    server.Pass(1000);
    monk.Strike(doctor.Own.dwFieldUnique);
    monk.Settle();
    // The heal is aimed at the doctor but has to reach the monk, since strangers aren't healed.
    EXPECT_EQ(cast(monk, Heals, doctor), monk.Own.dwFieldUnique);
    const auto ask = [](Wanderer& player, int type, const std::string& name) {
        CP_Party request;
        request.iType = type;
        request.strName = name;
        request.iVar1 = 2;
        request.iVar2 = 1;
        player.Send(request);
        return player.Await<SP_Party>()->iResult == SUCCESS;
    };
    // The three steps need this order: nobody can be invited before the party exists, and nobody
    // can join uninvited.
    ASSERT_TRUE(ask(monk, Make, "") && ask(monk, Invite, "허준") && ask(doctor, Join, "사명당"));
    const int before = life(doctor);
    // The doctor has to be wounded first, or the heal couldn't show in his life. A blow may miss,
    // so there are up to ten.
    for (int blows = 0; blows < 10 && life(doctor) >= before; blows++) {
        server.Pass(1000);
        monk.Strike(doctor.Own.dwFieldUnique);
        monk.Settle();
    }
    const int wounded = life(doctor);
    EXPECT_EQ(cast(monk, Heals, doctor), doctor.Own.dwFieldUnique);
    EXPECT_GT(life(doctor), wounded);
}

// Heals four times and comes back with a new sign-in on the same day. The count has to be kept
// with the character, since the price depends on it. The block around the first player closes his
// connection, which frees the account for the second.
TEST(GameServer, HealersRememberTheirPriceForTheDay) {
    constexpr int Healer = 3007, NearHer = 2, Money = 10, Group = 1, Uses = 4;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    uint32_t hero = 0;
    {
        Wanderer player(server);
        ASSERT_TRUE(player.Play("홍길동") && player.WarpTo(NearHer));
        hero = player.Own.dwCharacterUnique;
        player.Order(Money, 1000);
        CP_FUNCTIONAL_NPC heal;
        heal._uiNpcIndex = Healer;
        for (int i = 0; i < Uses; i++) {
            player.Send(heal);
            EXPECT_EQ(player.Await<SP_FUNCTIONAL_NPC>()->_uiResult, 0u);
        }
    }
    Wanderer again(server);
    ASSERT_TRUE(again.SignIn() && again.ChooseServer() && again.Enter(hero));
    again.Send(CP_FUNCTIONAL_COUNT_REFRESH());
    EXPECT_EQ(again.Await<SP_FUNCTIONAL_COUNT>()->_uiRecoveryCnt[Group], static_cast<uint32_t>(Uses));
}

// Goes through the requests around a party with two players. The enum counts on from the numbers
// that are written out: Expel is 6, TakeIn 7, Decline 13 and HandOver 14.
TEST(GameServer, LeadsPlayersThroughAParty) {
    enum { Make, Change, Invite, Leave = 5, Expel, TakeIn, Apply = 10, Join = 12, Decline, HandOver };
    Server::StandIn server;
    Wanderer first(server, "test1"), second(server, "test2");
    ASSERT_TRUE(first.Play("견우"));
    ASSERT_TRUE(second.Play("직녀", 2));
    const auto ask = [](Wanderer& player, int type, const std::string& name = "", uint32_t unique = 0, int limit = 0) {
        CP_Party request;
        request.iType = type;
        request.strName = name;
        request.uUnique = unique;
        request.iVar1 = limit;
        request.iVar2 = 1;
        player.Send(request);
        const auto answer = player.Await<SP_Party>();
        // An answer with another type than the one asked for counts as missing and gives -1. So a
        // forgotten message from an earlier step shows up here and isn't taken for the result.
        return answer && answer->iType == type ? answer->iResult : -1;
    };
    // What others do reaches a player as SP_Party_Process, while the answer to his own request
    // comes as SP_Party. Keeping them apart lets the test see both sides of each step.
    const auto hears = [](Wanderer& player) { return player.Await<SP_Party_Process>().value_or(SP_Party_Process()); };
    // Takes the next list of members, so each call uses up one. The calls below have to match the
    // number of lists that the server sends to each player. Places without a number are empty.
    const auto members = [](Wanderer& player) {
        List<std::string> names;
        const auto list = player.Await<SP_Party_MemberInfo>();
        for (int i = 0; list && i < 4; ++i)
            if (list->PartyMemberInfo[i].charunique != 0) names.Add(list->PartyMemberInfo[i].name.Text());
        return names;
    };
    const List<std::string> both = {"견우", "직녀"}, alone = {"견우"};

    // Only who leads one can invite, and only who was invited can join.
    EXPECT_EQ(ask(first, Invite, "직녀"), ENUM_ALL_ERROR_PARTY_ERROR_AUTHORITY);
    EXPECT_EQ(ask(second, Apply, "견우"), ENUM_ALL_ERROR_PARTY_ERROR_TARGET);
    EXPECT_EQ(ask(first, Make, "", 0, 2), SUCCESS);
    EXPECT_EQ(members(first), alone);
    EXPECT_EQ(ask(second, Join, "견우"), ENUM_ALL_ERROR_PARTY_ERROR_TARGET);
    EXPECT_EQ(ask(first, Invite, "직녀"), SUCCESS);
    EXPECT_EQ(hears(second).strName, "견우");
    EXPECT_EQ(ask(second, Decline, "견우"), SUCCESS);
    EXPECT_EQ(hears(first).iType, Decline);
    // The invitation was used up by declining it, so joining is refused until the leader invites
    // again.
    EXPECT_EQ(ask(second, Join, "견우"), ENUM_ALL_ERROR_PARTY_ERROR_TARGET);
    EXPECT_EQ(ask(first, Invite, "직녀"), SUCCESS);
    EXPECT_EQ(ask(second, Join, "견우"), SUCCESS);
    EXPECT_EQ(members(first), both);
    EXPECT_EQ(members(second), both);

    // They know how the other one is and where, also on another map, where the client begins without a party.
    ASSERT_TRUE(second.WarpTo(FieldWarp));
    // The map change sends the list to both members again, since the client of the one who
    // travelled has forgotten it.
    EXPECT_EQ(members(second), both);
    EXPECT_EQ(members(first), both);
    server.Pass(1000);
    first.Settle();
    SP_PartyPos place;
    // Members get each other's places as news, also from other maps. The last one about the second
    // player counts.
    for (const auto& news : first.All<SP_PartyPos>())
        if (news.dwMemberUnique == second.Own.dwCharacterUnique) place = news;
    EXPECT_EQ(place._mapIndex, static_cast<uint32_t>(second.Map));
    // x is in the lower ten bits and y above them. A player at (157, 44) stands there as 157 + 44
    // * 1024 = 45213.
    EXPECT_EQ(place._poition, static_cast<uint32_t>(second.At.X | second.At.Y << 10));
    EXPECT_EQ(first.All<SP_Party_Info>().Last().iValue, 100);
    CP_Party_Target target;
    target.uUnique = 77;
    first.Send(target);
    // The first target is the empty one that a new member was told on joining. It has to be read
    // before the 77 can be.
    EXPECT_EQ(second.Await<SP_Party_Target>()->uUnique, 0u); // of the greeting
    EXPECT_EQ(second.Await<SP_Party_Target>()->uUnique, 77u);

    EXPECT_EQ(ask(second, Expel, "", first.Own.dwCharacterUnique), ENUM_ALL_ERROR_PARTY_ERROR_AUTHORITY);
    EXPECT_EQ(ask(first, Expel, "", second.Own.dwCharacterUnique), SUCCESS);
    EXPECT_EQ(hears(second).iType, Expel);
    // The other way into a party: the player applies and the leader takes him in, without any
    // invitation.
    EXPECT_EQ(ask(second, Apply, "견우"), SUCCESS);
    EXPECT_EQ(ask(first, TakeIn, "직녀"), SUCCESS);
    EXPECT_EQ(hears(second).iType, TakeIn);

    // Without its leader it ends.
    EXPECT_EQ(ask(first, HandOver, "직녀"), SUCCESS);
    // After handing over, the old leader may no longer change the settings. The new one gets them
    // with the type of a newly made party.
    EXPECT_EQ(ask(first, Change, "", 0, 4), ENUM_ALL_ERROR_PARTY_ERROR_AUTHORITY);
    EXPECT_EQ(second.Await<SP_Party>()->iType, Make); // with the settings
    // When the leader leaves, the party is gone for the one who stays as well. He can prove it by
    // making a new one, which a member couldn't.
    EXPECT_EQ(ask(second, Leave), SUCCESS);
    EXPECT_EQ(ask(first, Make, "", 0, 4), SUCCESS);
}

// Its leader asks all of them; whoever says no keeps everybody at home.
TEST(GameServer, APartyGoesIntoItsDungeonTogether) {
    constexpr int Make = 0, Invite = 2, Join = 12, Money = 10, Item = 1, Level = 12, Ticket = 3408, PartyLine = 5;
    Server::StandIn server(Server::Options{.Operators = {"test1", "test2"}});
    Wanderer first(server, "test1"), second(server, "test2");
    ASSERT_TRUE(first.Play("견우"));
    ASSERT_TRUE(second.Play("직녀", 2));
    // Both need the level, the money and the ticket, as each member has to meet the conditions
    // himself. Every order is confirmed before the next one.
    for (Wanderer* player : {&first, &second})
        for (const auto& [type, amount] : {std::pair(Level, 60), {Money, 1000}, {Item, Ticket}}) {
            CP_GM_Msg order;
            order.iType = type;
            order.iIndex = amount;
            player->Send(order);
            ASSERT_EQ(player->Await<SP_GM_Msg>()->iFailType, 0);
        }
    const auto ask = [](Wanderer& player, int type, const std::string& name) {
        CP_Party request;
        request.iType = type;
        request.strName = name;
        player.Send(request);
        return player.Await<SP_Party>()->iResult == SUCCESS;
    };
    ASSERT_TRUE(ask(first, Make, "") && ask(first, Invite, "직녀") && ask(second, Join, "견우"));
    CP_Chat line;
    line.iType = PartyLine;
    line.Msg = "준비됐나요?";
    first.Send(line);
    // A line on the party's channel has to reach the other member.
    EXPECT_EQ(second.Await<SP_Chat>()->Msg, "준비됐나요?");

    CP_PARTY_DUNGEON_SETTING dungeon;
    dungeon.i32PartyDungeonIndex = dungeon.i32PartyDungeonDifficulty = 1;
    // Plays one round of the question: the leader asks, the member gets it under the leader's name
    // and replies, and the leader hears the reply. Then the leader tries to start, and the result
    // of that is returned. A reply of 0 agrees, 1 refuses. meanwhile runs between the reply and
    // the start, for what a member may do in this gap.
    const auto answer = [&](int result, const std::function<void()>& meanwhile = nullptr) {
        first.Send(dungeon);
        EXPECT_EQ(second.Await<SP_PARTY_DUNGEON_CONFIRM>()->dwCharName, "견우");
        CP_PARTY_DUNGEON_CONFIRM_RESULT reply;
        reply.result = result;
        second.Send(reply);
        const auto told = first.Await<SP_PARTY_DUNGEON_CONFIRM_RESULT>();
        EXPECT_EQ(std::pair(uint32_t{told->i32Charunique}, int{told->result}),
                  std::pair(uint32_t{second.Own.dwCharacterUnique}, result));
        if (meanwhile) meanwhile();
        first.Send(CP_PARTY_DUNGEON_START());
        return int{first.Await<SP_PARTY_DUNGEON_START>()->result};
    };
    second.Send(dungeon);
    EXPECT_EQ(second.Await<SP_PARTY_DUNGEON_SETTING>()->result, ENUM_ALL_ERROR_PARTY_DUNGEON_SET_PARTY_LEADER);
    // After a refusal the start fails. The leader has to cancel the question before he can ask
    // again, and the member hears of that.
    EXPECT_NE(answer(1), SUCCESS);
    first.Send(CP_PARTY_DUNGEON_CANCLE());
    EXPECT_TRUE(second.Await<SP_PARTY_DUNGEON_CANCLE>());

    // Who is on the way to another place by then hears that he needn't wait.
    const auto goAway = [&] {
        CP_Warp away;
        away.iWarpIndex = 2; // within the village
        second.Send(away);
        EXPECT_EQ(second.Await<SP_Warp>()->iResult, SUCCESS);
    };
    EXPECT_EQ(answer(0, goAway), SUCCESS);
    EXPECT_TRUE(second.Await<SP_PARTY_DUNGEON_CANCLE>());
    // Now the member finishes his way. Without this he would stay between the maps and couldn't
    // take part in the next round.
    second.Send(CP_MapLoad_End());
    ASSERT_TRUE(second.Await<SP_MyAppear>());
    ASSERT_TRUE(first.EnterMap());
    first.Send(CP_PARTY_DUNGEON_OUT());
    ASSERT_TRUE(first.EnterMap());

    EXPECT_EQ(answer(0), SUCCESS);
    for (Wanderer* player : {&first, &second}) {
        ASSERT_TRUE(player->EnterMap());
        EXPECT_EQ(player->Map, 403);
    }
    ASSERT_TRUE(first.Hunt(2005, [] { return true; }));
    server.Pass(200);
    second.Settle();
    // The leader has killed it, but the member is told the count as well.
    EXPECT_EQ(second.All<SP_PARTY_DUNGEON_TARGET>().Last().i32CurCount, 1) << "they count together";

    // Who is gone before he can ask for his reward gets it when he comes back.
    for (int kills = 1; kills < 6; kills++) ASSERT_TRUE(first.Hunt(2005, [] { return true; }));
    server.Pass(200);
    second.Settle();
    EXPECT_EQ(second.All<SP_PARTY_DUNGEON_TALK>().Last().type, 2) << "the chief still stands";
    ASSERT_TRUE(first.Hunt(2006, [] { return true; })) << "he comes by himself";
    server.Pass(200);
    second.Settle();
    EXPECT_EQ(second.All<SP_PARTY_DUNGEON_TALK>().Last().type, 6);
    second.Send(CP_RETURN_CHARSELECT());
    ASSERT_TRUE(second.Await<SP_RETURN_CHARSELECT>());
    // The member is back in his list while the visit ends. On coming back he is in the village,
    // and the reward that he couldn't ask for is given to him after a while.
    server.Pass(120'000); // meanwhile the visit ends
    ASSERT_TRUE(second.ChooseServer() && second.Enter(second.Own.dwCharacterUnique));
    EXPECT_EQ(second.Map, 101);
    server.Pass(10'000);
    const auto reward = second.Await<SP_PARTY_DUNGEON_REWARD>();
    ASSERT_TRUE(reward);
    EXPECT_EQ(reward->i32Result, SUCCESS);
    EXPECT_GT(reward->i32RewardCount[0], 0);
}

// The first part gives a present for the day once and leaves the money alone the second time. The
// second part asks for a blessing, which needs the player to stand close.
TEST(GameServer, BlessesAndRewardsWhoComes) {
    constexpr int Shaman = 3008, Blessing = 4011, Warp = 2, Village = 101;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("바리"));
    const auto attend = [&] {
        player.Send(CP_Attend());
        return int{player.Await<SP_Attend>()->m_iResult};
    };
    EXPECT_EQ(attend(), 0);
    const int64_t money = player.All<SP_Money>().Last().i64Money;
    EXPECT_GT(money, player.Own.money);
    EXPECT_EQ(attend(), 1) << "once a day";
    EXPECT_EQ(player.All<SP_Money>().Last().i64Money, money);
    const auto go = [&](int x, int y) {
        CP_GM_Msg order;
        order.iType = Warp;
        order.iIndex = Village;
        order.iCnt = x;
        order.iCnt2 = y;
        player.Send(order);
        return player.EnterMap();
    };
    ASSERT_TRUE(go(148, 42));
    CP_Npc_Buff request;
    request.iNpcID = Shaman;
    // She is in view from here, so her field number can be found, but she is too far away. The
    // same request is sent again from beside her, which shows that only the distance was wrong.
    request.dwFieldUnique = player.Nearest(Shaman);
    player.Send(request);
    EXPECT_NE(player.Await<SP_Npc_Buff>()->iResult, SUCCESS) << "from afar";
    ASSERT_TRUE(go(158, 43));
    player.Send(request);
    EXPECT_EQ(player.Await<SP_Npc_Buff>()->iResult, SUCCESS);
    EXPECT_EQ(player.All<SP_BUFF_APPEAR>().Last().iBuffIndex, Blessing);
}

// A clan has a training centre from which its master draws. The test follows the money on both
// sides: coins to the master, gold out of and into the treasury.
TEST(GameServer, TrainingCentresPayTheirOwners) {
    constexpr int Money = 10, OwnCentre = 2, ToMaster = 10, Reset = 6, RaiseStat = 7;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("임상옥"));
    CP_GM_Msg order;
    order.iType = Money;
    order.iIndex = 200'000;
    player.Send(order);
    player.Await<SP_GM_Msg>();
    CP_Munpa_Make clan;
    clan.strName = "만상";
    player.Send(clan);
    ASSERT_EQ(player.Await<SP_Munpa_Make>()->iResult, SUCCESS);
    // Every change goes through this one request with a type and a value. It settles before
    // returning, so the news about money and treasury can be read right after it.
    const auto set = [&](int type, int64_t value) {
        CP_Training_Setting request;
        request.Int32Type = type;
        request.Int64Value = value;
        request.Int32TID = OwnCentre;
        player.Send(request);
        const bool isDone = player.Await<SP_Training_Setting>()->Int32Result == SUCCESS;
        player.Settle();
        return isDone;
    };
    const int64_t before = player.All<SP_Money>().Last().i64Money;
    EXPECT_TRUE(set(ToMaster, 5000));
    EXPECT_EQ(player.All<SP_Money>().Last().i64Money, before + 5000);
    // A reset is refused as long as nothing was raised. After one value was raised it is granted
    // and costs the treasury 500.
    EXPECT_FALSE(set(Reset, 0)) << "there is nothing to reset";
    EXPECT_TRUE(set(RaiseStat, 1));
    const uint32_t gold = player.All<SP_Munpa_Storage>().Last().uMunpaDia;
    EXPECT_TRUE(set(Reset, 0));
    EXPECT_EQ(player.All<SP_Munpa_Storage>().Last().uMunpaDia, gold - 500);

    // Bids leave the clan's treasury, and come back when others win.
    constexpr int Auctioned = 3, PlaceBid = 100, Lowest = 100;
    CP_Training bid;
    bid.Int32Type = PlaceBid;
    bid.Int32TID = Auctioned;
    // The bid is taken from the treasury at once. When the auction ends after a minute and another
    // clan has won, the 100 come back, so only the 500 from before are missing.
    bid.Int64BuyCost = Lowest;
    player.Send(bid);
    ASSERT_EQ(player.Await<SP_Training>()->Int32Result, SUCCESS);
    player.Settle();
    EXPECT_EQ(player.All<SP_Munpa_Storage>().Last().uMunpaDia, gold - 500 - Lowest);
    server.Pass(62'000);
    player.Settle();
    EXPECT_EQ(player.All<SP_Munpa_Storage>().Last().uMunpaDia, gold - 500);
}

// Goes through the ways of coming back: after a lost connection, after leaving by choice, after
// the end of the server, and with a new sign-in. The braces matter, because the end of a Wanderer
// is the loss of its connection and the end of the StandIn that of the server.
TEST(GameServer, KeepsCharactersAndTakesUpLostConnections) {
    TemporaryFolder folder;
    Server::Options options;
    options.Accounts = folder.Path() + "/accounts.json";
    std::string token;
    {
        Server::StandIn server(options);
        std::string charToken;
        {
            Wanderer player(server);
            ASSERT_TRUE(player.Play("장화"));
            ASSERT_EQ(player.StepTo({157, 44}), 0);
            // Kept outside of the block, since the player is gone when its token is needed.
            charToken = player.CharToken;
        }
        // The connection is lost in the field: the client signs on with what it has and is back at once.
        Wanderer again(server);
        again.CharToken = charToken;
        ASSERT_TRUE(again.Await<SP_Connected>());
        ASSERT_TRUE(again.SignOn(1));
        // The character's own data comes without any choice, as the server still has it in the
        // world. It stands on the tile of its last step.
        ASSERT_TRUE(again.Await<SP_MyCharacterInfo_New>());
        ASSERT_TRUE(again.EnterMap());
        EXPECT_EQ(again.At, (Spot{157, 44}));
        // Back by its own wish, it gets the list.
        again.Send(CP_RETURN_CHARSELECT());
        EXPECT_EQ(again.Await<SP_RETURN_CHARSELECT>()->_i32Result, 0);
        Wanderer third(server);
        third.CharToken = charToken;
        ASSERT_TRUE(third.Await<SP_Connected>());
        ASSERT_TRUE(third.SignOn(1));
        // This time the character had gone back to the list, so the same sign-on brings the list
        // of servers and not the character.
        EXPECT_TRUE(third.Await<SP_ChannelInfo>());
        ASSERT_TRUE(third.Enter(third.ChooseServer()->charInfo.charunique));
        CP_Dungeon_Start dungeon;
        dungeon.iDungeonID = dungeon.iDungeonFloor = 1;
        third.Send(dungeon);
        ASSERT_TRUE(third.EnterMap());
        token = charToken;
    }
    // Opened with the same options, so it reads the accounts that the first one has written. The
    // token from before has to be good here, too.
    Server::StandIn server(options);
    {
        // The server has ended while it was in a dungeon: it goes on there.
        Wanderer again(server);
        again.CharToken = token;
        ASSERT_TRUE(again.Await<SP_Connected>());
        ASSERT_TRUE(again.SignOn(1));
        EXPECT_TRUE(again.Await<SP_MyCharacterInfo_New>());
        ASSERT_TRUE(again.EnterMap());
        // The character goes on inside the dungeon. On leaving, it gets back to the tile outside,
        // so that place was written down as well.
        EXPECT_EQ(again.Map, 401);
        again.Send(CP_Dungeon_Out());
        ASSERT_TRUE(again.EnterMap());
        EXPECT_EQ(again.At, (Spot{157, 44}));
    }
    Wanderer player(server);
    ASSERT_TRUE(player.SignIn());
    auto hero = player.ChooseServer();
    ASSERT_TRUE(hero);
    EXPECT_EQ(hero->charInfo.name, "장화");
    EXPECT_EQ(Spot::Of(hero->charInfo.uPos), (Spot{157, 44}));
    // The name is taken, which is refused with 1.
    EXPECT_EQ(player.Create("장화").iResult, 1);
    CP_CharCreate deletion;
    deletion.iType = 1;
    deletion.iDelUnique = hero->charInfo.charunique;
    player.Send(deletion);
    EXPECT_EQ(player.Await<SP_CharCreate>()->iResult, 0);
    // A deleted character stays in the list with the time of its deletion, and isn't gone at once.
    EXPECT_NE(player.ChooseServer()->charInfo.uDeleteTime, 0u);
}

// Pays for many things, ends the server in between, and finds them all.
TEST(GameServer, LosesNothingWhenItEnds) {
    TemporaryFolder folder;
    Server::Options options;
    options.Accounts = folder.Path() + "/accounts";
    options.Operators = {"test1"};
    // Each thing is done on the first server and looked up on the second one: sales, a pass,
    // guardians, a favourite, awakened nodes, a clone and its behaviour. The values to compare are
    // kept in variables outside of the block, as the first player ends with it.
    constexpr int Potion = 2001, Pass = 1001, GuardianDraw = 103, Collect = 3, OwnSales = 10, Summon = 1, Hunting = 1,
                  Defends = 3;
    const auto sales = [](Wanderer& player) {
        CP_Trade_Process request;
        request.m_iType = OwnSales;
        player.Send(request);
        return player.Await<SP_Trade_My_ProductList>()->m_MyItemList;
    };
    const auto pass = [](Wanderer& player) {
        CP_SEASONPASS_INFO request;
        request.i32SeasonPassIndex = 1;
        player.Send(request);
        return *player.Await<SP_SEASONPASS_INFO>();
    };
    // Adds up what is known: the last full list, then the later news of type 1, which replaces the
    // count for its guardian. Empty places of the list come in under 0 and are removed at the end.
    const auto guardians = [](Wanderer& player) {
        std::map<int, int> counts;
        const SP_SinSu_List listed = player.All<SP_SinSu_List>().Last();
        for (const auto& held : listed.stSinsuList) counts[held.iIndex] = held.iCount;
        for (const SP_SinSu& news : player.All<SP_SinSu>())
            if (news.iType == 1) counts[news.iSinsuIndex] = news.iCount;
        counts.erase(0);
        return counts;
    };
    const auto clones = [](Wanderer& player) {
        player.Send(CP_CLONE_INFO_LIST());
        return player.Await<SP_CLONE_INFO_LIST>()->stCloneList;
    };
    std::map<int, int> drawn;
    uint32_t sold = 0, waiting = 0;
    uint64_t nodes = 0;
    int silver = 0;
    {
        Server::StandIn server(options);
        Wanderer player(server);
        ASSERT_TRUE(player.Play("홍길동"));
        CP_Trade_Process sale;
        for (const ItemInfo_New& item : player.Own.ItemLiveData)
            if (item.iIndex == Potion) sale.u64ItemUnique = item.i64unique;
        // Of the two sales the one for 100 finds a buyer during the twelve seconds below, while
        // nobody pays 9000. So after the restart one has proceeds waiting and the other one is
        // still offered.
        for (uint32_t price : {100u, 9000u}) {
            sale.m_itemCount = 1;
            sale.m_Price = price;
            player.Send(sale);
            ASSERT_EQ(player.Await<SP_Trade_Process>()->m_iResult, SUCCESS);
        }
        sold = sales(player)[0].m_ProductID;
        waiting = sales(player)[1].m_ProductID;
        for (int goods : {Pass, GuardianDraw}) {
            CP_BuyCashShop purchase;
            purchase.iCSIDX = goods;
            purchase.iBuyCnt = 1;
            player.Send(purchase);
            ASSERT_EQ(player.Await<SP_BuyCashShop>()->iResult, SUCCESS);
        }
        CP_SET_TRADE_FAVORITE favorite;
        favorite._i32Type = 1;
        favorite._i32IntemIndex = Potion;
        player.Send(favorite);
        CP_TryAwake node;
        // The page is taken from the list that came with entering. Whether the attempt succeeds
        // isn't tested; the nodes that are there afterwards are asked for and have to be the same
        // on the second server.
        node._i32TryPage = player.All<SP_AllAwakeningData>().Last()._awakeningDatas[0]._i32Group;
        player.Send(node);
        player.Await<SP_TryAwake>();
        player.Send(CP_AllAwakeningData());
        nodes = player.Await<SP_AllAwakeningData>()->_awakeningDatas[0]._ui64BegyengIndex;
        CP_CLONE_SUMMON_PROCESS clone;
        clone.i32RequestType = Summon;
        player.Send(clone);
        ASSERT_EQ(player.Await<SP_CLONE_SUMMON_PROCESS>()->i32Result, SUCCESS);
        CP_UPDATE_CLONE_SETTING behaviour;
        behaviour.stCloneSetting.i32CloneType = Defends;
        player.Send(behaviour);
        // Gives the buyer time to come. The guardians and the silver are read after it, so that
        // nothing changes between these notes and the end of the server.
        server.Pass(12'000);
        player.Settle();
        EXPECT_FALSE(player.All<SP_SinSu>().Empty()) << "what was drawn is the player's";
        drawn = guardians(player);
        silver = player.All<SP_Silver>().Last().iSilver;
    }
    Server::StandIn server(options);
    Wanderer player(server);
    ASSERT_TRUE(player.SignIn());
    ASSERT_TRUE(player.Enter(player.ChooseServer()->charInfo.charunique));
    player.Settle();
    EXPECT_EQ(player.All<SP_Silver>().Last().iSilver, silver);
    EXPECT_EQ(sales(player)[0].m_ProductID, sold);
    EXPECT_GT(sales(player)[0].m_ReceiveDia, 0u) << "the proceeds wait";
    EXPECT_EQ(sales(player)[1].m_ProductID, waiting);
    EXPECT_TRUE(pass(player)._passInfo._bGradeActive[0]);
    EXPECT_EQ(guardians(player), drawn);
    EXPECT_EQ(player.All<SP_SET_TRADE_FAVORITE>()[0]._i32TradeFavoriteList[0], Potion);
    EXPECT_EQ(player.All<SP_AllAwakeningData>().Last()._awakeningDatas[0]._ui64BegyengIndex, nodes);
    EXPECT_EQ(player.All<SP_UPDATE_CLONE_SETTING_INFO>().Last().stCloneSetting[0].i32CloneType, Defends);
    EXPECT_EQ(clones(player)[0].eCloneSummonState, Hunting);
    // The proceeds are more than a number in the list: they can still be collected after the
    // restart.
    CP_Trade_Process collect;
    collect.m_iType = Collect;
    collect.m_ProductID = sold;
    player.Send(collect);
    EXPECT_EQ(player.Await<SP_Trade_Process>()->m_iResult, SUCCESS);
}

// Two free hours are taken and some seconds of them used. The rest has to stand still while the
// player is outside.
TEST(GameServer, TimeInATrainingCentreWaitsWhileNobodyTrains) {
    constexpr int Centre = 1, Hour = 3600;
    Server::StandIn server;
    Wanderer player(server);
    ASSERT_TRUE(player.Play("수련생"));
    const auto use = [&](int type, int hours) {
        CP_Training request;
        request.Int32Type = type;
        request.Int32TID = Centre;
        request.Int32BuyTime = hours;
        player.Send(request);
        return int{player.Await<SP_Training>()->Int32Result};
    };
    const auto detail = [&] {
        CP_Training_Detail request;
        request.Int32TID = Centre;
        player.Send(request);
        return *player.Await<SP_Training_Detail>();
    };
    enum { Enter = 1, Leave = 2 };
    ASSERT_EQ(use(Enter, 2), SUCCESS) << "the first hours are free";
    server.Pass(20'000);
    player.Settle();
    // Training brings experience during the twenty seconds, which shows that the time was really
    // running.
    EXPECT_FALSE(player.All<SP_SKILL_PROFICIENCY_EXP>().Empty());
    ASSERT_EQ(use(Leave, 0), SUCCESS);
    const uint32_t left = detail().UInt32UseRemainSec;
    EXPECT_LT(left, 2u * Hour);
    server.Pass(20'000);
    EXPECT_EQ(detail().UInt32UseRemainSec, left);
    // Four bits from bit 16 on, which have to hold a 4 after the player has left.
    EXPECT_EQ(detail().UInt32Detail2 >> 16 & 15, 4u);
    // Asking for 72 more hours is refused, as the free ones are used up and these would have to be
    // paid.
    EXPECT_NE(use(Enter, 72), SUCCESS) << "the others aren't";
}

// Sends what clients ask on their own and waits for the matching answer. Other messages in between
// don't matter, as the helper reads on until the wanted one or the end.
TEST(GameServer, AnswersWhatTheClientAsksByItself) {
    Server::StandIn server;
    Wanderer player(server);
    ASSERT_TRUE(player.Play("바리"));
    auto answers = [&](auto request, uint16_t answer) {
        player.Send(request);
        const std::string* next = player.Next();
        while (next && BareClient::IdOf(*next) != answer) next = player.Next();
        return next != nullptr;
    };
    EXPECT_TRUE(answers(CP_SuJib_List(), PROTOCOL::SM_SUJIB_LIST));
    EXPECT_TRUE(answers(CP_UserBlock_List(), PROTOCOL::SM_USERBLOCK_LIST));
    EXPECT_TRUE(answers(CP_Setting(), PROTOCOL::SM_SETTING));
    EXPECT_TRUE(answers(CP_EventList(), PROTOCOL::SM_EVENT_LIST));
    EXPECT_TRUE(answers(CP_Dogam_List(), PROTOCOL::SM_DOGAM_LIST));
    EXPECT_TRUE(answers(CP_RestoreInfo(), PROTOCOL::SM_RESTOREINFO));
    EXPECT_TRUE(answers(CP_CHRONICLE_LIST(), PROTOCOL::SM_CHRONICLE_LIST));
    EXPECT_TRUE(answers(CP_FUNCTIONAL_COUNT_REFRESH(), PROTOCOL::SM_FUNCTIONAL_COUNT));
    EXPECT_TRUE(answers(CP_Munpa_Info(), PROTOCOL::SM_MUNPA_INFO));
    EXPECT_TRUE(answers(CP_GUILD_ARMORY(), PROTOCOL::SM_GUILD_ARMORY));
    EXPECT_TRUE(answers(CP_Request_Process(), PROTOCOL::SM_REQUEST_LIST));
    EXPECT_TRUE(answers(CP_Munpa_Member_List(), PROTOCOL::SM_MUNPA_MEMBER_LIST));
    EXPECT_TRUE(answers(CP_GUIDE_QUEST(), PROTOCOL::SM_GUIDE_QUEST));
    EXPECT_TRUE(answers(CP_Mail_List(), PROTOCOL::SM_MAIL_LIST));
    EXPECT_TRUE(answers(CP_Friend_List(), PROTOCOL::SM_FRIEND_LIST));
    EXPECT_TRUE(answers(CP_UI_OPEN(), PROTOCOL::SM_UI_OPEN));
    // The server writes down requests that it can't do anything with. A request that it knows
    // mustn't be there, while the last one has to be both answered and written down.
    EXPECT_FALSE(server.HasLogged("CM_MAIL_LIST"));
    // What it has no use for is refused, not forgotten.
    EXPECT_TRUE(answers(CP_ELEMENT_ENCHANT(), PROTOCOL::SM_ELEMENT_ENCHANT));
    EXPECT_TRUE(server.HasLogged("CM_ELEMENT_ENCHANT, which is not understood"));
}

// Each case breaks one rule and the server has to end the connection. Below follow logins with
// tokens that don't fit and an account that is used twice; these are answered instead.
TEST(GameServer, TurnsAwayWhatIsNotInOrder) {
    Server::StandIn server;
    struct {
        const char* Name;
        std::function<void(BareClient&)> Do;
    } cases[] = {
        {"playing before signing in", [](BareClient& client) { client.Send(CP_Move()); }},
        {"choosing before signing in", [](BareClient& client) { client.Send(CP_ChannelSelect()); }},
        {"an unknown request",
         [](BareClient& client) {
             CP_Ping ping;
             // The ping is valid except for its number, which belongs to no request.
             ping.m_Header.wID[0] = 1999;
             client.Send(ping);
         }},
        {"a wrong length",
         [](BareClient& client) {
             CP_Ping ping;
             // The length says four bytes less than this kind of record has.
             client.Send(ping, sizeof ping - 4);
         }},
        {"a message again",
         [](BareClient& client) {
             client.Send(CP_Ping());
             // Messages are numbered. Setting the number back makes the second ping look like the
             // first one sent once more.
             client.Sequence = 0;
             client.Send(CP_Ping());
         }},
    };
    for (const auto& test : cases) {
        SCOPED_TRACE(test.Name);
        BareClient client(server.GamePort());
        test.Do(client);
        EXPECT_TRUE(client.SeesEnd());
    }
    // Three tokens that aren't accepted: the plain name of the account, something with the form of
    // a token, and a real one from another server. All of them give 5.
    for (const std::string& token : {std::string("test1"), std::string("a.b.c"), Server::StandIn().TokenFor("test1")}) {
        BareClient client(server.GamePort());
        CP_Login login;
        login.token = token;
        client.Send(login);
        EXPECT_EQ(client.Await<SP_Login>()->byResult, 5) << token;
    }
    Wanderer first(server), second(server);
    ASSERT_TRUE(first.SignIn());
    EXPECT_FALSE(second.SignIn());
    EXPECT_EQ(second.All<SP_Login>().Last().byResult, 100);
    CP_DuplicateKill kill;
    // The second client may throw out the first one with a token of the same account. The first is
    // told with type 1 before its connection ends.
    kill.token = server.TokenFor("test1");
    second.Send(kill);
    EXPECT_EQ(second.Await<SP_DuplicateKill>()->iResult, 0);
    EXPECT_EQ(first.Await<SP_Close>()->iType, 1);
    EXPECT_TRUE(first.SeesEnd());
}

// Sends every known request with senseless contents and checks that the server still lives. The
// fixed seed gives the same bytes in each run, so a failure can be repeated.
TEST(GameServer, LivesThroughNonsense) {
    Server::StandIn server;
    std::mt19937 random(3);
    std::unique_ptr<Wanderer> player;
    int made = 0;
    for (int round = 0; round < 3; round++)
        for (uint16_t id = 1; id < 1400; id++) {
            const size_t size = Server::GameServer::RequestSize(id);
            // Numbers without a size aren't requests, and names that don't begin with a C belong
            // to the server's own messages.
            if (size == 0 || NameOfProtocol(id)[0] != 'C') continue;
            if (!player) {
                player = std::make_unique<Wanderer>(server, fmt::format("test{}", made));
                // A new account and a new name each time, as the one before may still be known to
                // the server. The message names the request at which nobody could enter any more.
                ASSERT_TRUE(player->Play(fmt::format("도깨비{}", made++))) << NameOfProtocol(id);
            }
            std::vector<uint8_t> bytes(size);
            // The first round has zeros, the second bytes from 0 to 2, which often hit valid types
            // and small numbers, and the third any bytes.
            for (uint8_t& byte : bytes) byte = static_cast<uint8_t>(round == 0 ? 0 : random() % (round == 1 ? 3 : 256));
            auto& request = *reinterpret_cast<SIOCPPacket*>(bytes.data());
            // Set after the bytes were filled, or chance would choose the request.
            request.m_Header.wID[0] = id;
            player->Send(request, size);
            player->Send(CP_Ping());
            // Some requests end a stage or the connection; then somebody else goes on.
            if (!player->Await<SP_Ping>() || player->All<SP_RETURN_CHARSELECT>().Count() > 0) player.reset();
        }
    // More than one player was needed, so the replacement above has really happened.
    EXPECT_GT(made, 1);
}

// The server can be told to fail in a certain way. Each fault is tried with a new client, while a
// witness who signed in before all of them has to be able to walk at the end.
TEST(GameServer, GoesWrongWhenTold) {
    Server::StandIn server;
    Wanderer witness(server, "witness");
    ASSERT_TRUE(witness.Play("증인"));
    // Clears all faults before setting one, so that each case has just its own. The fault is given
    // as a pointer to a member of Faults, which lets one helper serve them all.
    auto with = [&](int Faults::*fault, int value) {
        server.Set([&](Faults& faults) {
            faults = {};
            faults.*fault = value;
        });
    };
    with(&Faults::Login, 102);
    EXPECT_FALSE(Wanderer(server).SignIn());
    with(&Faults::Token, 6);
    EXPECT_FALSE(Wanderer(server).SignIn());
    with(&Faults::Choice, 5);
    {
        Wanderer player(server);
        ASSERT_TRUE(player.SignIn());
        EXPECT_FALSE(player.ChooseServer());
    }
    // With two before him the client is told his number first. After two and a half seconds it is
    // his turn and the list comes without another request.
    with(&Faults::Queue, 2);
    {
        Wanderer player(server);
        ASSERT_TRUE(player.SignIn());
        CP_ChannelSelect choice;
        choice.channelSelect = 11;
        player.Send(choice);
        EXPECT_EQ(player.Await<SP_LOGIN_READY_QUEUE>()->i32QueueNumber, 2);
        server.Pass(2500);
        EXPECT_TRUE(player.Await<SP_CharINFO>());
    }
    with(&Faults::CutBytes, 100);
    {
        Wanderer player(server);
        EXPECT_FALSE(player.SignIn());
        EXPECT_TRUE(player.SeesEnd());
        // The connection is cut after exactly 100 bytes, in the middle of whatever is being sent
        // then.
        EXPECT_EQ(player.ReceivedBytes(), 100u);
    }
    with(&Faults::CutMessages, 3);
    {
        Wanderer player(server);
        EXPECT_FALSE(player.SignIn());
        // Three whole messages come through: the greeting, the answer to the login and the token.
        // The fourth, SP_CharToken, is missing.
        EXPECT_TRUE(player.All<SP_JWT>().Count() == 1 && player.All<SP_CharToken>().Empty());
    }
    with(&Faults::CutInside, PROTOCOL::SM_MYCHARACTERINFO);
    EXPECT_FALSE(Wanderer(server).Play("반쪽이"));
    with(&Faults::CutOn, PROTOCOL::CM_MAPLOAD_END);
    {
        Wanderer player(server, "test2");
        EXPECT_FALSE(player.Play("나그네"));
        // The cut comes when the server reads CM_MAPLOAD_END, so the order to load the map has
        // still arrived.
        EXPECT_EQ(player.All<SP_MapLoad>().Count(), 1);
        EXPECT_TRUE(player.SeesEnd());
    }
    with(&Faults::GarbageMessages, 2);
    EXPECT_FALSE(Wanderer(server, "test3").SignIn());
    with(&Faults::DelayMs, 30);
    {
        Wanderer player(server, "test4");
        const auto start = std::chrono::steady_clock::now();
        EXPECT_TRUE(player.SignIn());
        // A sign-in awaits four messages one after the other. With 30 ms for each that makes 120,
        // and the check leaves a little room below. This is real time and not the server's.
        EXPECT_GT(std::chrono::steady_clock::now() - start, std::chrono::milliseconds(110));
    }
    with(&Faults::DelayMs, 0);
    EXPECT_EQ(witness.StepTo({157, 44}), 0); // none of it was meant for it
}

namespace {
// Writes all lines that a player has received as one text, so a whole conversation can be compared
// at once. Each begins with the channel, the lowest four bits of uDetail. Behind it the upper half
// gives nothing for 0, "<" for 1 and "!" for anything else. As it begins with the first line each
// time, later checks look only at the end.
std::string Heard(Wanderer& player) {
    player.Settle();
    std::string lines;
    for (const auto& line : player.All<SP_Chat>()) {
        const char* way = line.uDetail >> 16 == 0 ? "" : line.uDetail >> 16 == 1 ? "<" : "!";
        lines += fmt::format("{}{}{}: {}|", line.uDetail & 15, way, line.Name.Text(), line.Msg.Text());
    }
    return lines;
}
// Settling afterwards means that the server has dealt with the line before the next one is said,
// perhaps by somebody else. That keeps the order of the lines certain.
void Say(Wanderer& player, enum_ChatType channel, const std::string& text) {
    CP_Chat line;
    line.iType = static_cast<int>(channel);
    line.Msg = text;
    player.Send(line);
    player.Settle();
}
} // namespace

// One player speaks on several channels, one stands beside him and one is on another map. Who has
// heard what tells how far each channel reaches.
TEST(GameServer, LetsPlayersTalkToEachOther) {
    Server::StandIn server(Server::Options{.Operators = {"test3"}});
    Wanderer one(server, "test1"), two(server, "test2"), three(server, "test3");
    ASSERT_TRUE(one.Play("홍길동") && two.Play("임꺽정") && three.Play("장길산"));
    constexpr int OtherMap = 5;
    ASSERT_TRUE(three.WarpTo(OtherMap));
    Say(one, enum_ChatType::Normal, "여기요");
    Say(one, enum_ChatType::Server, "모두들");
    Say(one, enum_ChatType::Local, "마을에");
    // Ordinary players can't speak on these channels, or for a clan that they don't have. Nobody
    // hears anything of it, the speaker included.
    for (auto forged : {enum_ChatType::System, enum_ChatType::Notice_ManageMent, enum_ChatType::Guild})
        Say(one, forged, "나는 운영자다");
    EXPECT_EQ(Heard(one), "0홍길동: 여기요|1홍길동: 모두들|2홍길동: 마을에|");
    EXPECT_EQ(Heard(two), Heard(one));
    // Of three lines only the one for the whole server gets to the other map.
    EXPECT_EQ(Heard(three), "1홍길동: 모두들|");

    // A whisper needs a partner, who is looked up with this request first; later whispers go to
    // the last one found. 0 means that he is there, and an unknown name gives more than 1.
    auto find = [](Wanderer& player, const char* name) {
        CP_Chat_Whisper search;
        search.name = name;
        player.Send(search);
        return player.Await<SP_Chat_Whisper>()->iResult;
    };
    EXPECT_GT(find(one, "없는이"), 1);
    EXPECT_EQ(find(one, "장길산"), 0);
    Say(one, enum_ChatType::Whisper, "비밀");
    // The speaker gets his own line back under the name of the one he speaks to, while the other
    // one gets it with "<" under the speaker's name.
    EXPECT_TRUE(Heard(one).ends_with("|6장길산: 비밀|"));
    EXPECT_TRUE(Heard(three).ends_with("|6<홍길동: 비밀|"));
    CP_UserBlock block;
    block.m_iType = 1;
    block.m_wszName = "홍길동";
    three.Send(block);
    EXPECT_EQ(three.Await<SP_UserBlock>()->m_iResult, 0);
    Say(one, enum_ChatType::Whisper, "또");
    // A blocked line comes back to the speaker with "!", and the one who has blocked him gets
    // nothing.
    EXPECT_TRUE(Heard(one).ends_with("|6!장길산: 또|"));
    EXPECT_EQ(Heard(three).find("또"), std::string::npos);

    // Only what is in the own bag can be shown, and only operators are obeyed.
    CP_CHAT_ITEM item;
    // The number is that of a thing in the first player's bag. So the second player's request has
    // to be dropped, and the same request from the owner is shown to both.
    item.stLinkedItem.i64unique = one.Own.ItemLiveData[0].i64unique;
    two.Send(item);
    two.Settle();
    EXPECT_TRUE(one.All<SP_CHAT_ITEM>().Empty());
    one.Send(item);
    one.Settle();
    two.Settle();
    ASSERT_EQ(two.All<SP_CHAT_ITEM>().Count(), 1);
    EXPECT_EQ(two.All<SP_CHAT_ITEM>()[0].stLinkedItem.iIndex, one.Own.ItemLiveData[0].iIndex);
    CP_GM_Msg money;
    money.iType = 10;
    money.iIndex = 1000;
    one.Send(money);
    EXPECT_NE(one.Await<SP_GM_Msg>()->iFailType, 0);
    // Read at this moment and not from Own, because the warp to the other map was paid in between.
    const int64_t before = three.All<SP_Money>().Last().i64Money; // the way here had its price
    three.Send(money);
    EXPECT_EQ(three.Await<SP_GM_Msg>()->iFailType, 0);
    EXPECT_EQ(three.All<SP_Money>().Last().i64Money, before + 1000);
}

// A friendship needs a question and a consent. The test tries the consent too early, then the
// proper order, and then a second question among friends, which is refused.
TEST(GameServer, KeepsFriends) {
    Server::StandIn server;
    Wanderer one(server, "test1"), two(server, "test2");
    ASSERT_TRUE(one.Play("홍길동") && two.Play("임꺽정"));
    auto ask = [](Wanderer& player, int type, const char* name) {
        CP_Friend request;
        request.m_iType = type;
        request.m_wszName = name;
        player.Send(request);
        // News about the other player's steps uses the same record, so only the type that was
        // asked for ends the loop.
        for (;;) {
            auto answer = player.Await<SP_Friend>();
            if (!answer || answer->m_iType == type) return answer ? answer->m_iResult : -1;
        }
    };
    constexpr int Ask = 1, Accept = 3;
    EXPECT_NE(ask(two, Accept, "홍길동"), 0); // nobody has asked
    EXPECT_EQ(ask(one, Ask, "임꺽정"), 0);
    EXPECT_EQ(ask(two, Accept, "홍길동"), 0);
    EXPECT_NE(ask(one, Ask, "임꺽정"), 0);
    one.Send(CP_Friend_List());
    const auto list = one.Await<SP_Friend_List>();
    ASSERT_TRUE(list);
    EXPECT_EQ(list->m_FriendInfo[0].m_wszName, "임꺽정");
    // A time of 0 means that the friend is online. The question is gone from the list of open
    // ones, since it was answered.
    EXPECT_EQ(list->m_FriendInfo[0].m_dwLogoutTime, 0u);
    EXPECT_EQ(list->m_RequestInfo[0].uCUnique, 0u);
    two.Send(CP_RETURN_CHARSELECT());
    ASSERT_TRUE(two.Await<SP_RETURN_CHARSELECT>());
    one.Settle();
    // Type 104 comes without a request when the friend goes back to his character list.
    EXPECT_EQ(one.All<SP_Friend>().Last().m_iType, 104); // is gone
}

// A note costs more than a beginner has. So the first one is refused, the money from the greeting
// mail is fetched, and then notes can be sent, read and deleted.
TEST(GameServer, CarriesMailAndNotes) {
    Server::StandIn server;
    Wanderer one(server, "test1"), two(server, "test2");
    ASSERT_TRUE(one.Play("홍길동") && two.Play("임꺽정"));
    auto write = [&](const char* to) {
        CP_Note_Send note;
        note.m_wszName = to;
        note.m_wszTitle = "안부";
        note.m_wszComment = "잘 지내는가";
        one.Send(note);
        const auto answer = one.Await<SP_Note_Send>();
        return answer ? answer->m_iResult : -1;
    };
    EXPECT_EQ(write("임꺽정"), ENUM_ALL_ERROR_NOTE_SEND_COST);
    one.Send(CP_Mail_List());
    const auto mails = one.Await<SP_Mail_List>();
    ASSERT_TRUE(mails && mails->m_MailList[0].m_MailUnique != 0);
    CP_Mail take;
    take.m_iType = 1;
    take.m_NoteUnique = mails->m_MailList[0].m_MailUnique;
    one.Send(take);
    EXPECT_EQ(one.Await<SP_Mail>()->m_iResult, 0);
    // A beginner has 300, and the first value of the mail is the sum that comes on top.
    EXPECT_EQ(one.All<SP_Money>().Last().i64Money, 300 + mails->m_MailList[0].m_dwVar1[0]);
    one.Send(take);
    EXPECT_NE(one.Await<SP_Mail>()->m_iResult, 0); // only once

    // With enough money the name is checked: somebody who doesn't exist gives another code than
    // the missing money before.
    EXPECT_EQ(write("없는이"), ENUM_ALL_ERROR_NOTE_SEND_USER_NAME);
    EXPECT_EQ(write("임꺽정"), 0);
    two.Send(CP_Note_List());
    const auto notes = two.Await<SP_Note_List>();
    ASSERT_TRUE(notes);
    EXPECT_EQ(notes->m_NoteList[0].m_wszSendName, "홍길동");
    CP_Note_Read read;
    read.m_NoteUnique = notes->m_NoteList[0].m_NoteUnique;
    two.Send(read);
    EXPECT_EQ(two.Await<SP_Note_Read>()->m_wszComment, "잘 지내는가");
    // Deletes through the request for many, of which only the first place is filled. The list that
    // is asked for again has to begin with an empty place.
    CP_NoteDel_Many all;
    all.m_NoteUnique[0] = read.m_NoteUnique;
    two.Send(all);
    EXPECT_EQ(two.Await<SP_NoteDel>()->byType, 1);
    two.Send(CP_Note_List());
    EXPECT_EQ(two.Await<SP_Note_List>()->m_NoteList[0].m_NoteUnique, 0u);
}

// A coupon can be used once by each character. Too short a code and an empty one are refused by
// their form. The used one is refused also after the server was started anew, so its use is
// written down.
TEST(GameServer, GivesForACouponOnce) {
    TemporaryFolder folder;
    Server::Options options;
    options.Accounts = folder.Path() + "/accounts";
    const auto use = [](Wanderer& player, const char* code) {
        CP_Coupon request;
        request.strCoupon = code;
        request.iType = 1;
        player.Send(request);
        return player.Await<SP_Coupon>()->iResult;
    };
    constexpr int Potion = 2001, Item = 5;
    {
        Server::StandIn server(options);
        Wanderer player(server), other(server, "test2");
        ASSERT_TRUE(player.Play("홍길동") && other.Play("임꺽정"));
        EXPECT_EQ(use(player, "DALNAE"), ENUM_ALL_ERROR_COUPON_VALIDITY_CHECK);
        EXPECT_EQ(use(player, ""), ENUM_ALL_ERROR_COUPON_VALIDITY_CHECK);
        EXPECT_EQ(use(player, "DALNAEWELCOMEALL"), SUCCESS);
        EXPECT_EQ(use(player, "DALNAEWELCOMEALL"), ENUM_ALL_ERROR_COUPON_USE_CHECK);
        EXPECT_EQ(use(other, "DALNAEWELCOMEALL"), SUCCESS) << "once for each character";
    }
    Server::StandIn server(options);
    Wanderer player(server);
    ASSERT_TRUE(player.SignIn());
    ASSERT_TRUE(player.Enter(player.ChooseServer()->charInfo.charunique));
    EXPECT_EQ(use(player, "DALNAEWELCOMEALL"), ENUM_ALL_ERROR_COUPON_USE_CHECK);
    player.Send(CP_Mail_List());
    const Mail mail = player.Await<SP_Mail_List>()->m_MailList[0];
    // The gift comes by mail: a type that says it is a thing, then which one, then how many.
    EXPECT_EQ(mail.m_byType[0], Item);
    EXPECT_EQ(mail.m_dwVar1[0], Potion);
    EXPECT_EQ(mail.m_dwVar2[0], 20u);
    CP_Mail take;
    take.m_iType = 1;
    take.m_NoteUnique = mail.m_MailUnique;
    player.Send(take);
    EXPECT_EQ(player.Await<SP_Mail>()->m_iResult, SUCCESS);
}

// Fortunes are kept for each tab and each set of equipment. The test buys a page, gives the third
// tab a page for the second set, and sees it become active when that set is put on.
TEST(GameServer, ChangesFortunesWithTheEquipment) {
    enum { BuyPage = 2 };
    constexpr int Money = 10, Price = 10'000;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("홍길동"));
    CP_FORTUNE_PRESET choice;
    choice._i32FortunePreset[0] = -1;
    // The places run set by set within a tab, so the index is the tab times the number of sets
    // plus the set: 2 * Sets + 1.
    choice._i32FortunePreset[2 * Server::Hero::Sets + 1] = 1; // the third tab, with the second set
    const auto choose = [&] {
        player.Send(choice);
        return player.Await<SP_FORTUNE_PRESET>()->_i32Result;
    };
    // The page in the choice has to be owned. First it is locked, then buying it fails for lack of
    // money, and after the order for 10000 both work. The choice itself stays the same all the
    // time.
    EXPECT_EQ(choose(), ENUM_ALL_ERROR_FORTUNE_PAGE_LOCK);
    CP_FORTUNE page;
    page.i32RequestType = BuyPage;
    page.i32PageIndex = 1;
    player.Send(page);
    ASSERT_EQ(player.Await<SP_FORTUNE>()->i32Result, ENUM_ALL_ERROR_PLAYER_MONEY_LACK);
    CP_GM_Msg order;
    order.iType = Money;
    order.iIndex = Price;
    player.Send(order);
    player.Await<SP_GM_Msg>();
    player.Send(page);
    ASSERT_EQ(player.Await<SP_FORTUNE>()->i32Result, SUCCESS);
    EXPECT_EQ(choose(), SUCCESS);
    // The first set is still worn, so the new page isn't active yet for the third tab.
    EXPECT_EQ(player.Await<SP_FORTUNE>()->i32fortureActive[2], 0);
    player.Send(CP_FORTUNE_PRESET_INFO());
    const auto kept = player.Await<SP_FORTUNE_PRESET_INFO>()->_i32FortunePreset;
    // The -1 that was sent for the first place is kept as 0.
    EXPECT_EQ(kept[0], 0);
    EXPECT_EQ(kept[2 * Server::Hero::Sets + 1], 1);
    CP_Equip_Set set;
    set.iSetNum = 1;
    player.Send(set);
    const auto active = player.Await<SP_FORTUNE>()->i32fortureActive;
    // The third tab follows the change of set, while the second one, for which nothing was chosen,
    // stays at 0.
    EXPECT_EQ(active[2], 1);
    EXPECT_EQ(active[1], 0);
}

// A preset keeps a stone and quick slots of its own. The second one is changed and then both are
// called up in turn; neither may show the other's state.
TEST(GameServer, EachPresetHasItsOwnThings) {
    constexpr int Stone = 101, Slot = 8; // of the first skill
    Server::StandIn server;
    Wanderer player(server);
    ASSERT_TRUE(player.Play("홍길동"));
    const auto choose = [&](int number) {
        CP_USER_PRESET request;
        request.i32PresetNumber = number;
        player.Send(request);
    };
    const auto open = [&] {
        player.Send(CP_USER_PRESET_OPEN());
        return int{player.Await<SP_USER_PRESET_OPEN>()->i32Reset};
    };
    CP_EQUIP_ZODIACSTONE stone;
    stone.i32EquipZodiacStone = Stone;
    player.Send(stone);
    ASSERT_EQ(player.Await<SP_EQUIP_ZODIACSTONE>()->i32Result, 0);
    choose(1);
    // The second preset is used for the first time and copies what is active. So the differences
    // below come only from the changes that are made after this.
    EXPECT_EQ(player.Await<SP_USER_PRESET>()->EquipZodiacStone[0], Stone) << "a new one begins with what is there";
    CP_QuickSlot clear;
    // Clears a slot and takes the stone off while the second preset is active. The first one has
    // to have kept both.
    clear.type = static_cast<int>(CP_QuickSlot_Type::Delete);
    clear.SlotNum = Slot;
    player.Send(clear);
    ASSERT_EQ(player.Await<SP_QuickSlot>()->iResult, SUCCESS);
    stone.i32EquipZodiacStone = 0;
    player.Send(stone);
    ASSERT_EQ(player.Await<SP_EQUIP_ZODIACSTONE>()->i32Result, 0);
    choose(0);
    const auto first = player.Await<SP_USER_PRESET>();
    EXPECT_EQ(first->EquipZodiacStone[0], Stone);
    EXPECT_NE(first->myQuickSlot[Slot].iType, 0);
    choose(1);
    const auto second = player.Await<SP_USER_PRESET>();
    EXPECT_EQ(second->EquipZodiacStone[0], 0);
    EXPECT_EQ(second->myQuickSlot[Slot].iType, 0);

    // The third preset has to be opened first. It can be opened once, and the second attempt is
    // refused because there is no further one.
    choose(2);
    EXPECT_EQ(player.Await<SP_ERROR_MSG>()->_i32ErrorNum, ENUM_ALL_ERROR_PRESET_NUMBER_ERROR) << "it isn't bought yet";
    EXPECT_EQ(open(), SUCCESS);
    EXPECT_EQ(open(), ENUM_ALL_ERROR_PRESET_OPEN_COUNT_ERROR);
    choose(2);
    EXPECT_EQ(player.Await<SP_USER_PRESET>()->i32PresetNumber, 2);
}

// Registers everything in the book at once while another preset is active. Shoes that the first
// preset wears mustn't be used up by that, and taking them off at the end proves that they are
// still there.
TEST(GameServer, NothingIsTakenThatAnotherPresetWears) {
    constexpr int Shoes = 1121;
    Server::StandIn server;
    Wanderer player(server);
    ASSERT_TRUE(player.Play("임꺽정"));
    const auto choose = [&](int number) {
        CP_USER_PRESET request;
        request.i32PresetNumber = number;
        player.Send(request);
        return player.Await<SP_USER_PRESET>().has_value();
    };
    CP_Equip shoes;
    for (const ItemInfo_New& item : player.Own.ItemLiveData)
        if (item.iIndex == Shoes) shoes.u64ItemUnique = item.i64unique;
    player.Send(shoes);
    ASSERT_TRUE(player.Await<SP_myEquip>());
    ASSERT_TRUE(choose(1));
    CP_DogamRegist everything;
    // This type gives no single thing but asks the server to choose whatever it can take, so the
    // choice of what to spare lies with the server.
    everything.iType = 1;
    player.Send(everything);
    ASSERT_TRUE(player.Await<SP_DOGAM_REGIST_BULK>());
    ASSERT_TRUE(choose(0));
    CP_Dequip off;
    off.u64ItemUnique = shoes.u64ItemUnique;
    player.Send(off);
    EXPECT_TRUE(player.Await<SP_myDequip>());
}

// Opens all seven parts of the relic in both ways. After each part the player's power from relics
// has to be told anew and has to be greater than before.
TEST(GameServer, CountsWhatAWholeRelicGives) {
    constexpr int Restore = 0, Climax = 1, Parts = 7, Item = 1, Stones = 3561, ClimaxStones = 3562;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("홍길동"));
    for (int stone : {Stones, ClimaxStones}) {
        CP_GM_Msg order;
        order.iType = Item;
        order.iIndex = stone;
        // An attempt can fail and still use stones, so there are far more than fourteen of them.
        order.iCnt = 500;
        player.Send(order);
        player.Await<SP_GM_Msg>();
    }
    int power = 0;
    for (int way : {Restore, Climax})
        for (int part = 1; part <= Parts; ++part) {
            CP_RELICS_OPEN request;
            request.i32RelicsIndex = part;
            request.i32MaterialIndex = way == Restore ? Stones : ClimaxStones;
            request.i32Type = way;
            // Repeats the attempt until an option comes out, as 0 means that it failed. The power
            // is awaited only after a success.
            do player.Send(request);
            while (player.Await<SP_RELICS_OPEN>()->i32RelicsOption == 0);
            const auto counted = player.Await<SP_USER_CONTENTS_POWER>();
            ASSERT_TRUE(counted) << "part " << part;
            // Compared with the value of the part before, not with 0, so a part that gives nothing
            // would be noticed even when the others do.
            EXPECT_GT(counted->i32ContentsPower[6], power);
            power = counted->i32ContentsPower[6];
        }
}

// A death costs experience, which can be bought back once. A hare is killed first, since a new
// character without any experience would have nothing to lose.
TEST(GameServer, GivesBackWhatADeathHasCost) {
    Server::StandIn server;
    Wanderer player(server);
    ASSERT_TRUE(player.Play("심청"));
    ASSERT_TRUE(player.WarpTo(FieldWarp));
    ASSERT_TRUE(player.Hunt(2001));
    ASSERT_TRUE(player.WarpTo(4));
    server.Pass(90'000);
    auto death = player.Await<SP_DeadInfos>();
    ASSERT_TRUE(death);
    EXPECT_GT(death->iLossExp, 0);
    player.Settle();
    // What is left after the death. The restored amount has to bring it back to exactly this plus
    // the loss.
    const int64_t left = player.All<SP_Exp>().Last().iCurExp;

    player.Send(CP_RestoreInfo());
    auto losses = player.Await<SP_RestoreInfo>();
    ASSERT_TRUE(losses);
    EXPECT_EQ(losses->restoreExp[0].iLossExp, death->iLossExp);
    CP_Restore wish;
    wish.u64ItemUnique = losses->restoreExp[0].uUid;
    wish.bRuby = true;
    // The same wish twice: granted, then refused because the loss is no longer in the list. The
    // free chance of the day is used up by the first one and stays at 0.
    for (int result : {SUCCESS, ENUM_ALL_ERROR_FAILED}) { // once only
        player.Send(wish);
        auto answer = player.Await<SP_Restore>();
        ASSERT_TRUE(answer);
        EXPECT_EQ(answer->iResult, result);
        EXPECT_EQ(answer->iFreeRestoreExpCnt, 0) << "one a day costs nothing";
    }
    EXPECT_EQ(player.All<SP_Exp>().Last().iCurExp, left + death->iLossExp);
}

// The first death takes no thing, the second takes the shoes, which lie unworn in the bag, and the
// third finds nothing more that it could take. Then the shoes are bought back.
TEST(GameServer, TakesAThingFromWhoeverFallsTwice) {
    constexpr int Shoes = 1121, Item = 1;
    Server::StandIn server;
    Wanderer player(server);
    ASSERT_TRUE(player.Play("심청"));
    // Goes to the wolves, waits, and comes back by the free way to the village. Gives the index of
    // the lost thing, 0 for none, or -1 when there was no death or no way back.
    const auto falls = [&] {
        if (!player.WarpTo(4)) return 0; // among wolves
        server.Pass(90'000);
        const auto death = player.Await<SP_DeadInfos>();
        player.Send(CP_Resurrection());
        return death && player.EnterMap() ? int{death->restoreItem[0].ItemInfo.iIndex} : -1;
    };
    EXPECT_EQ(falls(), 0);
    EXPECT_EQ(falls(), Shoes);
    EXPECT_EQ(falls(), 0) << "what it wears stays";

    player.Send(CP_RestoreInfo());
    const RestoreItem lost = player.Await<SP_RestoreInfo>()->restoreItem[0];
    EXPECT_EQ(lost.ItemInfo.iIndex, Shoes);
    player.Settle();
    // The money after the warps, from the last news if there is any. Own would still have the
    // amount from the beginning.
    const int64_t money = player.All<SP_Money>().Empty() ? player.Own.money : player.All<SP_Money>().Last().i64Money;
    CP_Restore wish;
    wish.iType = Item;
    wish.u64ItemUnique = lost.ItemInfo.i64unique;
    for (int result : {SUCCESS, ENUM_ALL_ERROR_FAILED}) { // once only
        player.Send(wish);
        EXPECT_EQ(player.Await<SP_Restore>()->iResult, result);
    }
    // The same copy comes back with its old unique number, and it can be put on again.
    EXPECT_EQ(player.All<SP_Item>().Last().item.i64unique, lost.ItemInfo.i64unique);
    EXPECT_EQ(player.All<SP_Money>().Last().i64Money, money - lost.CoinCost);
    CP_Equip shoes;
    shoes.u64ItemUnique = lost.ItemInfo.i64unique;
    player.Send(shoes);
    EXPECT_TRUE(player.Await<SP_myEquip>());
}

// Buys and sells at the herbalist's. The refusals come in turn: too far away, not among her goods,
// a negative number, too expensive. None of them may cost anything, which the sums at the end
// would show.
TEST(GameServer, TradesWithThoseWhoStandAtTheStore) {
    constexpr int Herbalist = 3002, HerbalistWarp = 2, Potion = 2001, PotionRow = 1, HatRow = 11;
    Server::StandIn server;
    Wanderer player(server);
    ASSERT_TRUE(player.Play("허생"));
    const int64_t money = player.Own.money;
    auto buy = [&](int goods, int count) {
        CP_SHOPBUY_ALL request;
        request.iNpcIndex = Herbalist;
        request.itemShopBuy[0] = {goods, count};
        player.Send(request);
        return player.Await<SP_SHOPBUY_ALL>().value_or(SP_SHOPBUY_ALL());
    };
    EXPECT_EQ(buy(PotionRow, 1).iResult, ENUM_ALL_ERROR_ITEM_SHOPBUY_NPC_ERROR);
    ASSERT_TRUE(player.WarpTo(HerbalistWarp));
    EXPECT_EQ(buy(HatRow, 1).iResult, ENUM_ALL_ERROR_ITEM_SHOPBUY_PRODUCT_ERROR);
    EXPECT_EQ(buy(PotionRow, -1).iResult, ENUM_ALL_ERROR_ITEM_SHOPBUY_PRODUCT_ERROR);
    EXPECT_EQ(buy(PotionRow, 999).iResult, ENUM_ALL_ERROR_ITEM_SHOPBUY_MONEY_ERROR);
    const SP_SHOPBUY_ALL bought = buy(PotionRow, 3);
    ASSERT_EQ(bought.iResult, SUCCESS);
    const ItemInfo_New potions = bought.itemInfo[0];
    // 20 potions from the beginning and 3 new ones lie in one stack.
    EXPECT_EQ(potions._ui32Count, 23);
    player.Settle();
    // Three potions at 12 make 36.
    EXPECT_EQ(player.All<SP_Money>().Last().i64Money, money - 3 * 12);

    auto sell = [&](uint64_t unique, int count) {
        CP_ShopSell request;
        request.iNpcIndex = Herbalist;
        request.ItemShopSell[0] = {Potion, count, unique};
        player.Send(request);
        return player.Await<SP_ShopSell>().value_or(SP_ShopSell()).iResult;
    };
    // One more than there are is refused as a whole and doesn't sell what is there.
    EXPECT_NE(sell(potions.i64unique, 24), SUCCESS);
    EXPECT_NE(sell(player.Own.ItemLiveData[0].i64unique, 1), SUCCESS); // it is worn
    EXPECT_EQ(sell(potions.i64unique, 23), SUCCESS);
    player.Settle();
    // All 23 are sold at 8, which makes 184; together with the purchase the player has 148 more
    // than at first. After that the number of the stack leads to nothing.
    EXPECT_EQ(player.All<SP_Money>().Last().i64Money, money - 3 * 12 + 23 * 8);
    EXPECT_NE(sell(potions.i64unique, 1), SUCCESS);
}

// The storage belongs to the account and not to the character. One character puts potions in,
// another one of the same account takes them out.
TEST(GameServer, KeepsTheStorageOfAnAccount) {
    constexpr int Potion = 2001;
    Server::StandIn server;
    ItemInfo_New potions;
    uint64_t kept = 0;
    {
        Wanderer player(server);
        ASSERT_TRUE(player.Play("변학도"));
        EXPECT_EQ(player.Own.WherehoureCnt, 20);
        for (const ItemInfo_New& item : player.Own.ItemLiveData)
            if (item.iIndex == Potion) potions = item;
        auto store = [&](int count) {
            CP_Storage_Trade request;
            request.ItemStorageSlot = {Potion, count, potions.i64unique};
            player.Send(request);
            return player.Await<SP_Storage_Trade>().value_or(SP_Storage_Trade());
        };
        // 21 of 20 and a negative number are refused. The valid 5 get a unique number of their own
        // in the storage, while the 15 that are left keep the old one.
        EXPECT_NE(store(21).iResult, SUCCESS);
        EXPECT_NE(store(-1).iResult, SUCCESS);
        const ItemInfo_New stored = store(5).ItemInfo;
        EXPECT_EQ(stored._ui32Count, 5);
        EXPECT_EQ(player.Await<SP_Item_Del>()->i32Count, 15);
        kept = stored.i64unique;

        // All or nothing.
        CP_STORAGE_TRADE_MANY all;
        all.itemStorageSlot[0] = {Potion, 15, potions.i64unique};
        // The second place asks for something that is worn. So the whole request is refused, and
        // the potions in the first place mustn't have moved. Without the second place the same
        // request works.
        all.itemStorageSlot[1] = {0, 1, player.Own.ItemLiveData[0].i64unique}; // is worn
        player.Send(all);
        EXPECT_NE(player.Await<SP_STORAGE_TRADE_MANY>()->iResult, SUCCESS);
        all.itemStorageSlot[1] = {};
        player.Send(all);
        const auto answer = player.Await<SP_STORAGE_TRADE_MANY>();
        EXPECT_EQ(answer->iResult, SUCCESS);
        // The 15 are added to the 5 in the storage, in one stack.
        EXPECT_EQ(answer->stStorageInfo[0]._ui32Count, 20);
    }
    // Another character finds it there.
    Wanderer other(server);
    ASSERT_TRUE(other.Play("이방"));
    EXPECT_EQ(other.Own.ItemWarehouseData[0].i64unique, kept);
    CP_STORAGE_TRADE_MANY back;
    back.iType = 1;
    back.itemStorageSlot[0] = {Potion, 20, kept};
    other.Send(back);
    EXPECT_EQ(other.Await<SP_STORAGE_TRADE_MANY>()->iResult, SUCCESS);
    const auto carried = other.Await<SP_Item>();
    // The other character had 20 potions himself and gets 20 more.
    EXPECT_EQ(carried->item._ui32Count, 40);
    EXPECT_EQ(carried->iType, 102) << "or the client might take it apart";
}

// Things behind a stack that is used up take its place in the bag.
TEST(GameServer, EnhancingTouchesNothingElse) {
    constexpr int Sword = 1011, Stone = 3901, Charm = 3911, FireStone = 3961, Essence = 31101, Item = 1, Money = 10;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("장영실"));
    CP_GM_Msg money;
    money.iType = Money;
    money.iIndex = 1'000'000;
    player.Send(money);
    const auto give = [&](int item, int count) {
        CP_GM_Msg gift;
        gift.iType = Item;
        gift.iIndex = item;
        gift.iCnt = count;
        player.Send(gift);
        return uint64_t{player.Await<SP_Item>()->item.i64unique};
    };
    // The stones that a character begins with are thrown away, so the 400 that are ordered below
    // make a new stack at the end of the bag and don't join one further ahead.
    for (const ItemInfo_New& owned : player.Own.ItemLiveData) {
        CP_Item_Del away;
        away.u64ItemUnique = owned.i64unique;
        away.i32Item_Count = owned._ui32Count;
        if (owned.iIndex == Stone) player.Send(away);
    }
    // The order of these calls is the order in the bag: the charm lies before the others. When it
    // is used up, everything behind it moves forward by one place. A server that keeps places
    // instead of looking for the numbers again would then change the wrong thing.
    const uint64_t charm = give(Charm, 1), sword = give(Sword, 1), stones = give(Stone, 400), next = give(Sword, 1);
    const auto enhance = [&](uint64_t item, bool isProtected = false) {
        CP_ItemEnchant request;
        request.bProtected = isProtected;
        request.u64ItemUnique_Target = item;
        request.u64ItemUnique_Material = stones;
        player.Send(request);
        return int{player.Await<SP_ItemEnchant>()->iDetail};
    };
    constexpr int Protected = 5; // the first step that takes a charm
    // Enhances until the sword is at step 5, with at most a hundred tries as it may fail. The next
    // attempt is protected and takes the charm.
    for (int tries = 0; tries < 100 && enhance(sword) < Protected;) ++tries;
    EXPECT_GE(enhance(sword, true), Protected);
    EXPECT_EQ(player.All<SP_Item_Del>().Last().u64ItemUnique, charm);

    CP_ITEMMULTIENCHANT many;
    many.u64ItemUnique_Material = stones;
    // Naming one sword twice is refused as a whole. That it then goes to step 1 shows that the
    // refused request has neither changed nor lost it.
    many.u64ItemUniques[0] = many.u64ItemUniques[1] = next;
    player.Send(many);
    EXPECT_EQ(player.Await<SP_ITEMMULTIENCHANT>()->iResult, ENUM_ALL_ERROR_ENCHANT_IMPOSSIBLE) << "twice the same";
    many.u64ItemUniques[1] = 0;
    player.Send(many);
    EXPECT_EQ(player.Await<SP_ITEMMULTIENCHANT>()->iDetails[0], 1) << "it is still there";

    SP_UPGRADE_ITEM made;
    made._i32Result = -1;
    // Each attempt needs new things, since a failed one uses them up. With three successes in
    // five, twenty failures in a row have a chance of about one in a hundred million.
    for (int tries = 0; tries < 20 && made._i32Result != SUCCESS; ++tries) { // three in five succeed
        CP_UPGRADE_ITEM request;
        request._i32SuccessIndex = 1;
        const uint64_t essence = give(Essence, 1), main = give(Sword, 1), others[]{give(Sword, 1), give(Sword, 1)};
        enhance(main);
        for (int i = 0; i < 2; ++i) {
            // The two swords that are given away are raised further than the main one. The result
            // has to have the step of the main one, so a mix-up would show.
            for (int step = 0; step < 3; ++step) enhance(others[i]);
            request._i64SubItemUnique[i] = static_cast<int64_t>(others[i]);
        }
        request._i64MainItemUnique = static_cast<int64_t>(main);
        CP_FIVE_ELEMENT_ENCHANT engraving;
        engraving._i64Equipunique = request._i64MainItemUnique;
        engraving._i64Materialunique = static_cast<int64_t>(give(FireStone, 1));
        engraving._i32TargetPlace = 1;
        player.Send(engraving);
        ASSERT_EQ(player.Await<SP_FIVE_ELEMENT_ENCHANT>()->_i32Result, SUCCESS);
        CP_Item_Lock lock;
        // The same request locks and unlocks. While the essence is locked the upgrade is refused;
        // the second request opens it and the upgrade is tried again with the same things.
        lock.u64ItemUnique = essence;
        player.Send(lock);
        player.Send(request);
        EXPECT_EQ(player.Await<SP_UPGRADE_ITEM>()->_i32Result, ENUM_ALL_ERROR_FAILED) << "its material is locked";
        player.Send(lock);
        player.Send(request);
        made = player.Await<SP_UPGRADE_ITEM>().value_or(SP_UPGRADE_ITEM());
    }
    const SP_Item result = player.All<SP_Item>().Last();
    EXPECT_EQ(static_cast<int64_t>(result.item.i64unique), made._i64ResultItemUnique);
    // Four bits from bit 13 on hold the step, so step 1 stands there as 8192.
    EXPECT_EQ(result.item.dwDetailTwo >> 13 & 15, 1u) << "the step of the main item";
    EXPECT_EQ(result.iType, 100);
    EXPECT_NE(result.item._ui32DetailThree, 0u) << "its stone is still there";

    CP_FIVE_ELEMENTAL_COMBINE join;
    CP_Item_Lock lock;
    lock.u64ItemUnique = give(FireStone, 3);
    join._i64Materialunique[0] = static_cast<int64_t>(lock.u64ItemUnique);
    join._i32MaterialCount[0] = 3;
    // The lock is sent once in each round: in the first it closes the stack and the joining has to
    // fail, in the second it opens it and the joining has to work.
    for (bool isLocked : {true, false}) {
        player.Send(lock);
        player.Send(join);
        EXPECT_EQ(player.Await<SP_FIVE_ELEMENTAL_COMBINE>()->_i32Result != SUCCESS, isLocked);
    }
}

// New options are drawn for a sword but not applied until the player chooses. When the window is
// closed and opened in between, the server has to remember the draw.
TEST(GameServer, DrawnOptionsWaitForTheChoice) {
    constexpr int Sword = 1012, Stone = 3921, EnhancingStone = 3901, Charm = 3911, Item = 1, Money = 10, KeepOld = 1;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("이천"));
    const auto order = [&](int type, int index, int count) {
        CP_GM_Msg gift;
        gift.iType = type;
        gift.iIndex = index;
        gift.iCnt = count;
        player.Send(gift);
    };
    const auto give = [&](int item) {
        order(Item, item, 1);
        return uint64_t{player.Await<SP_Item>()->item.i64unique};
    };
    order(Money, 10'000, 0);
    CP_StatChange_Result draw;
    const uint64_t sword = draw.ui32_ItemUnique = give(Sword);
    draw.ui32_MaterialUnique = give(Stone);
    player.Send(draw);
    const auto drawn = player.Await<SP_StatChange_Result>();
    ASSERT_EQ(drawn->i32_Result, SUCCESS);
    const auto open = [&] {
        player.Send(CP_StatChange_Init()); // when its window opens again
        return *player.Await<SP_StatChange_Result>();
    };
    // Opening the window again brings the code for an open choice, with the same sword and the
    // same first option as the draw. After the choice, even one for the old options, nothing is
    // open.
    const SP_StatChange_Result left = open();
    EXPECT_EQ(left.i32_Result, ENUM_ALL_ERROR_STATCHANGE_RESULT_CHECK);
    EXPECT_EQ(left.ui32_ItemUnique, sword);
    EXPECT_EQ(left.iStatIndex[0], drawn->iStatIndex[0]);
    CP_StatChange_Choice choice;
    choice.iType = KeepOld;
    choice.ui32_ItemUnique = sword;
    player.Send(choice);
    ASSERT_EQ(player.Await<SP_StatChange_Choice>()->i32_Result, SUCCESS);
    EXPECT_EQ(open().i32_Result, SUCCESS) << "nothing is left to choose";

    CP_ITEM_CHECK_PROTECTED protection;
    // The check before a protected attempt doesn't enhance anything. It only tells whether a charm
    // is in the bag, so it changes its answer as soon as one is given.
    protection.u64ItemUniques[0] = sword;
    protection.u64MaterialUniques = give(EnhancingStone);
    player.Send(protection);
    EXPECT_EQ(player.Await<SP_ITEM_CHECK_PROTECTED>()->i32Result, ENUM_ALL_ERROR_ITEM_CHECK_PROTECTED_INVEN);
    give(Charm);
    player.Send(protection);
    EXPECT_EQ(player.Await<SP_ITEM_CHECK_PROTECTED>()->i32Result, SUCCESS);
}

// A gem can be put into the slot of its own colour, and four of one rank can be joined into one. A
// mounted gem isn't taken for that.
TEST(GameServer, MountsAndJoinsGems) {
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("구슬"));
    const auto gemsOf = [](const SP_GEM_LIST& list, int rank) {
        List<stGem> found;
        for (const stGem& gem : list.stGemList)
            if (gem._i32Index % 100 == rank) found.Add(gem);
        return found;
    };
    const auto list = player.Await<SP_GEM_LIST>();
    ASSERT_TRUE(list && player.Await<SP_GEM_EQUIP>());
    const List<stGem> gems = gemsOf(*list, 1);
    ASSERT_GE(gems.Count(), 5);

    CP_GEM_EQUIP mount;
    mount.i32Type = 1;
    mount.i64GemUnique = gems[0]._i64Unique;
    // Slots count from 0 and colours from 1. For a gem with the index 201 this gives slot 2, which
    // belongs to the third colour; one less is its own.
    mount.i32Slot = gems[0]._i32Index / 100; // of another colour
    player.Send(mount);
    EXPECT_NE(player.Await<SP_GEM_EQUIP>()->i32Result, 0);
    --mount.i32Slot;
    player.Send(mount);
    const auto mounted = player.Await<SP_GEM_EQUIP>();
    EXPECT_EQ(mounted->i32Result, 0);
    EXPECT_EQ(mounted->stEquipList[0]._i64EquipUnique[mount.i32Slot], mount.i64GemUnique);

    CP_GEM_COMBINE join;
    for (int i = 0; i < 4; i++) join.i64UniqueList[i] = gems[i]._i64Unique;
    player.Send(join);
    EXPECT_NE(player.Await<SP_GEM_COMBINE>()->i32Result, 0) << "one of them is mounted";
    // The mounted gem is replaced by the fifth one. Now the joining fails only for the money, and
    // after the order it works with the same request.
    join.i64UniqueList[0] = gems[4]._i64Unique;
    player.Send(join);
    EXPECT_EQ(player.Await<SP_GEM_COMBINE>()->i32Result, ENUM_ALL_ERROR_PLAYER_MONEY_LACK);
    CP_GM_Msg money;
    money.iType = 10;
    money.iIndex = 1000;
    player.Send(money);
    player.Send(join);
    const auto made = player.Await<SP_GEM_COMBINE>();
    ASSERT_EQ(made->i32Result, 0);
    const auto left = player.Await<SP_GEM_LIST>();
    // Empty places have the number 0 and aren't counted. Four gems are gone and one is new, so
    // there are three fewer.
    EXPECT_EQ(std::count_if(left->stGemList.begin(), left->stGemList.end(),
                            [](const stGem& gem) { return gem._i64Unique != 0; }),
              std::count_if(list->stGemList.begin(), list->stGemList.end(), [](const stGem& gem) {
                  return gem._i64Unique != 0;
              }) - 3);
}

// One step of meditation gives 10 health. It has to show in three places: in the part for
// meditation, in the sum of all parts, and in the full life of the character.
TEST(GameServer, MeditationMakesStronger) {
    constexpr int Place = 14, Altogether = 15, Health = 10;
    Server::StandIn server;
    Wanderer player(server);
    ASSERT_TRUE(player.Play("서화담"));
    player.Settle();
    const int before = player.All<SP_USER_CONTENTS_POWER>().Last().i32ContentsPower[Altogether];
    const auto full = player.All<SP_CharStat>().Last().balanceInfo._i64PartsArray[0];
    player.Send(CP_MEDITATION_TRY());
    EXPECT_EQ(player.Await<SP_MEDITATION_TRY>()->i32MeditationStep, 1);
    const auto power = player.Await<SP_USER_CONTENTS_POWER>();
    EXPECT_GT(power->i32ContentsPower[Place], 0);
    EXPECT_EQ(power->i32ContentsPower[Altogether], before + Health);
    EXPECT_EQ(player.Await<SP_CharStat>()->balanceInfo._i64PartsArray[0], full + Health);
}

// Guardians that are held more than once can be taken apart for experience, but one of each has to
// stay. The experience then makes another star, and at the end only a guardian that the player
// owns can be called.
TEST(GameServer, OneOfEachGuardianStays) {
    constexpr int Dog = 101, Tiger = 501;
    Server::StandIn server;
    Wanderer player(server);
    ASSERT_TRUE(player.Play("단군"));
    const auto list = player.Await<SP_SinSu_List>();
    ASSERT_TRUE(list && list->stSinsuList[0].iIndex == Dog);
    const int count = list->stSinsuList[0].iCount;

    CP_SINSUSCRAP apart;
    apart._i32ArrSinsu_Id[0] = apart._i32ArrSinsu_Id[1] = Dog;
    // The same guardian stands in two places of the request, with all but one and with one more.
    // Each place alone would be allowed, so the server has to add them up.
    apart._i32ArrSinsu_Count[0] = count - 1;
    apart._i32ArrSinsu_Count[1] = 1;
    player.Send(apart);
    EXPECT_NE(player.Await<SP_SINSUSCRAP>()->_i32Result, SUCCESS) << "that would be all";
    apart._i32ArrSinsu_Id[1] = apart._i32ArrSinsu_Count[1] = 0;
    player.Send(apart);
    EXPECT_EQ(player.Await<SP_SinSu>()->iCount, 1);
    const auto parts = player.Await<SP_SINSUSCRAP>();
    EXPECT_EQ(parts->_i32Result, SUCCESS);

    // What came of them makes another one grow.
    constexpr int Feed = 1, Rise = 2, FirstStar = 500;
    // The store from the last news plus what the taking apart has brought. Feeding the 500 that
    // the first star takes has to lower it by just that.
    const int store = player.All<SP_SINSUGROW>().Last()._i32PetExp + parts->_i32RewardPetExp;
    CP_SINSUGROW growth;
    const auto grow = [&](int type, int experience) {
        growth._i32Type = type;
        growth._i32SinsuId = Dog;
        growth._i32Exp = experience;
        player.Send(growth);
        return *player.Await<SP_SINSUGROW>();
    };
    // The limits of feeding: rising without any, one more than the star takes, and a negative
    // amount. They are refused and leave the store alone, as the next line reckons with the whole
    // of it.
    EXPECT_NE(grow(Rise, 0)._i32Result, SUCCESS) << "without experience";
    EXPECT_NE(grow(Feed, FirstStar + 1)._i32Result, SUCCESS) << "more than it takes";
    EXPECT_NE(grow(Feed, -1)._i32Result, SUCCESS);
    EXPECT_EQ(grow(Feed, FirstStar)._i32PetExp, store - FirstStar);
    const SP_SINSUGROW grown = grow(Rise, 0);
    EXPECT_EQ(std::tuple(int{grown._i32Result}, int{grown._i32Star}, int{grown._i32Exp}), std::tuple(SUCCESS, 1, 0))
        << "the first star never fails";

    CP_SINSUSELECT summon;
    summon.i32Type = 1;
    summon.i32SinsuIndex = 602; // nobody begins with it
    player.Send(summon);
    EXPECT_NE(player.Await<SP_SINSUSELECT>()->_i32Result, SUCCESS);
    summon.i32SinsuIndex = Tiger;
    player.Send(summon);
    EXPECT_EQ(player.Await<SP_SINSUSELECT>()->_i32UseSinsuId, Tiger);
    EXPECT_EQ(player.Await<SP_SinSu_Appear_New>()->iRealIndex, Tiger);
}

// Changes the class, the weapon and a guardian for a ticket. What hangs on the old guardian, its
// nature, its engraving and its quick slot, has to go over to the new one.
TEST(GameServer, ChangesTheClassForATicket) {
    constexpr int Sword = 1011, Fan = 1031, Ticket = 2091, Token = 3007, Stone = 3101, Cock = 103, Snake = 105,
                  Taoist = 3;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("전우치"));
    const auto give = [&](int item, int count) {
        CP_GM_Msg gift;
        gift.iType = 1;
        gift.iIndex = item;
        gift.iCnt = count;
        player.Send(gift);
        return uint64_t{player.Await<SP_Item>()->item.i64unique};
    };
    CP_CHANGE_JOB request;
    request._i32Type = 1;
    request._i32ChangeJobCode = Taoist;
    request._i32ChangeGender = 1;
    request._i64UseItemUnique = give(Ticket, 1);
    // The pair says which guardian is given up and which one comes in its place.
    request._stSinsuList[0] = {Cock, Snake};
    CP_SinSung_Buyeo roll;
    roll.iType = 1;
    roll.iSinsuIndex = Cock;
    roll.u64ItemUnique = give(Stone, 2);
    player.Send(roll);
    const auto nature = player.Await<SP_SinSung_Buyeo>();
    ASSERT_EQ(nature->iResult, SUCCESS);
    CP_AVATAR_ENGRAVE engraving;
    engraving._i32AvatarIndex = Cock;
    engraving._i32MaterialUnique = roll.u64ItemUnique;
    player.Send(engraving);
    // The slot is set before the answer to the engraving is read. The change has to find all of it
    // already there.
    CP_SinSu_QuickSlot slot;
    slot.iType = slot.iSlotIndex = 1;
    slot.iSinsuIndex = Cock;
    player.Send(slot);
    const auto engraved = player.Await<SP_AVATAR_ENGRAVE>();
    ASSERT_EQ(engraved->_i32Result, SUCCESS);
    const auto ask = [&] {
        player.Send(request);
        return int{player.Await<SP_CHANGE_JOB>()->_i32Result};
    };
    EXPECT_EQ(ask(), ENUM_ALL_ERROR_FAILED) << "it wears something";
    for (const ItemInfo_New& item : player.Own.ItemLiveData) {
        if (item.iIndex == Sword) {
            request._stItemList[0]._i64OriginUnique = static_cast<int64_t>(item.i64unique);
            request._stItemList[0]._i32OriginIndex = Sword;
            request._stItemList[0]._i32ChangeIndex = Fan;
        }
        CP_Dequip off;
        off.iIndex = item.iIndex;
        off.u64ItemUnique = item.i64unique;
        // Equipment has indices from 1000 to 1999 here. For a thing that isn't worn the request is
        // useless, but its answer isn't read.
        if (item.iIndex / 1000 == 1) player.Send(off);
    }
    // The refusals come one by one: something is still worn, the tokens are missing, and the sword
    // is to become something better than its equal. Only the last request has everything right.
    EXPECT_EQ(ask(), ENUM_ALL_ERROR_ENCHANT_LACK_MATERIAL);
    give(Token, 3);
    request._stItemList[0]._i32ChangeIndex = Sword + 1;
    EXPECT_EQ(ask(), ENUM_ALL_ERROR_FAILED) << "a better sword";
    request._stItemList[0]._i32ChangeIndex = Fan;
    ASSERT_EQ(ask(), SUCCESS);

    player.Send(CP_RETURN_CHARSELECT());
    ASSERT_TRUE(player.Await<SP_RETURN_CHARSELECT>());
    Wanderer again(server);
    again.CharToken = player.CharToken;
    ASSERT_TRUE(again.Await<SP_Connected>() && again.SignOn(1));
    const auto hero = again.ChooseServer();
    ASSERT_TRUE(hero);
    EXPECT_EQ(hero->charInfo.charJob, Taoist);
    ASSERT_TRUE(again.Enter(hero->charInfo.charunique));
    // Adds up the bag by kind. The fan is there, the sword and the ticket are gone, and one of
    // three tokens is left, so the change has taken two.
    std::map<int, int> counts;
    for (const ItemInfo_New& item : again.Own.ItemLiveData) counts[item.iIndex] += item._ui32Count;
    EXPECT_EQ(counts[Fan], 1);
    EXPECT_EQ(counts[Sword] + counts[Ticket], 0);
    EXPECT_EQ(counts[Token], 1);
    const auto spirits = again.Await<SP_SinSu_List>();
    ASSERT_TRUE(spirits);
    for (const auto& guardian : spirits->stSinsuList) {
        EXPECT_NE(guardian.iIndex, Cock);
        if (guardian.iIndex == Snake) {
            // The first value of the nature is packed with its kind in the lower 16 bits and its
            // amount above them, in the same way as it was told when it was drawn.
            EXPECT_EQ(guardian.iSinsungStat[0] | guardian.iSinsungVar[0] << 16,
                      static_cast<int>(nature->dwSinsungInfo[0]));
        }
    }
    const auto told = again.Await<SP_AVATAR_ENGRAVE>();
    ASSERT_TRUE(told);
    EXPECT_EQ(told->_i32AvatarIndex, Snake);
    EXPECT_EQ(told->_i32EngraveOption, engraved->_i32EngraveOption);
    EXPECT_EQ(again.Await<SP_SinSu_QuickSlot>()->iQuickSinsuList[0], Snake);
}

// The client remembers its boards over maps and lost connections, but not when a character is chosen anew.
TEST(GameServer, PlacedStonesCountAsLongAsTheClientKnowsThem) {
    constexpr int Black = 1101, White = 2101, Place = 1, Release = 2;
    Server::StandIn server;
    Wanderer player(server);
    ASSERT_TRUE(player.Play("팔괘"));
    // Places or takes away one stone and returns the answer, which also has the values of the
    // character with all the boards reckoned in.
    const auto ask = [](Wanderer& who, int type, int stone) {
        CP_EightStone_Regist request;
        request.type = type;
        request.id[0] = stone;
        who.Send(request);
        return *who.Await<SP_EightStone_Regist>();
    };
    const auto stats = [](const BalanceInfo& balance) {
        return std::vector<int>(balance._i32PartsArray.begin(), balance._i32PartsArray.end());
    };
    ask(player, Place, Black);
    // The white stone needs the other board, so this one is chosen first. The values before and
    // after placing it have to differ, or the comparison further down would prove nothing.
    CP_EightStone_Set board;
    board.iEightStoneSet = 1;
    player.Send(board);
    const auto bare = stats(player.Await<SP_EightStone_Set>()->m_Balance);
    const auto placed = stats(ask(player, Place, White).balanceInfo_New);
    ASSERT_NE(placed, bare);

    // After the change of map nobody has told the server of the boards again. Taking the black
    // stone away has to work, and the values still have to be those with the white one.
    ASSERT_TRUE(player.WarpTo(FieldWarp));
    const auto released = ask(player, Release, Black);
    EXPECT_EQ(released.result, SUCCESS);
    EXPECT_EQ(stats(released.balanceInfo_New), placed) << "the white board still counts";

    Wanderer again(server);
    again.CharToken = player.CharToken;
    // The character is taken up over a new connection without being chosen, so the client still
    // has its boards and the server has to keep them.
    ASSERT_TRUE(again.Await<SP_Connected>() && again.SignOn(1) && again.EnterMap());
    EXPECT_EQ(ask(again, Release, White).result, SUCCESS);
    ask(again, Place, White);
    again.Send(CP_RETURN_CHARSELECT());
    ASSERT_TRUE(again.Await<SP_RETURN_CHARSELECT>());
    // Chosen anew from the list, the client begins with empty boards. So the stone that was placed
    // just before can't be taken away any more.
    ASSERT_TRUE(again.Enter(again.ChooseServer()->charInfo.charunique));
    EXPECT_NE(ask(again, Release, White).result, SUCCESS);
}

// Two kinds of books take things for good: one takes a single thing for an entry, the other fills
// a collection step by step. What is worn, now or by another set, isn't taken.
TEST(GameServer, TakesThingsIntoBooks) {
    constexpr int Shoes = 1121, ShoesEntry = 10, Shirt = 1101, ShirtEntry = 4;
    constexpr int StonesPlace = 50, StonesSet = 17; // five stones, of which a beginner has as many
    Server::StandIn server;
    Wanderer player(server);
    ASSERT_TRUE(player.Play("홍길동"));
    // Finds the thing by its kind in the bag from the beginning. After it was used, the number is
    // still sent, so the second request for the shoes also tests a thing that no longer exists.
    const auto enter = [&](int entry, int item) {
        CP_DogamRegist request;
        request.iDogamID = entry;
        for (const ItemInfo_New& owned : player.Own.ItemLiveData)
            if (owned.iIndex == item) request.ui64ItemUnique = static_cast<uint32_t>(owned.i64unique);
        player.Send(request);
        return int{player.Await<SP_DogamRegist>()->iResult};
    };
    EXPECT_NE(enter(ShirtEntry, Shoes), SUCCESS);
    EXPECT_NE(enter(ShirtEntry, Shirt), SUCCESS) << "it is worn";
    EXPECT_EQ(enter(ShoesEntry, Shoes), SUCCESS);
    EXPECT_EQ(player.All<SP_Item_Del>().Last().iItemIndex, Shoes);
    EXPECT_NE(enter(ShoesEntry, Shoes), SUCCESS);
    player.Send(CP_Dogam_List());
    // Each entry is one bit. Entry 10 alone gives 1 << 10, which is 1024.
    EXPECT_EQ(player.Await<SP_Dogam_List>()->dwAttainDogam[0], 1u << ShoesEntry);

    CP_SuJibRegist all;
    // Type 1 fills everything that can be filled. Only the stones are there, so one place is told
    // and the next is 0. The second request finds nothing to fill and is refused.
    all.iType = 1;
    all.iSuJibID = StonesSet;
    player.Send(all);
    const auto filled = player.Await<SP_SuJibRegist>();
    EXPECT_EQ(filled->iSuJibItemIndex[0], StonesPlace);
    EXPECT_EQ(filled->iSuJibItemIndex[1], 0) << "the other thing is missing";
    player.Send(all);
    EXPECT_NE(player.Await<SP_SuJibRegist>()->iResult, SUCCESS);

    CP_Equip_Set other;
    // With the second set on, the shirt of the first one isn't worn at the moment. The bulk
    // request mustn't take it for a spare one.
    other.iSetNum = 1;
    player.Send(other);
    CP_DogamRegist everything;
    everything.iType = 1;
    player.Send(everything);
    ASSERT_TRUE(player.Await<SP_DOGAM_REGIST_BULK>());
    for (const SP_Item_Del& gone : player.All<SP_Item_Del>())
        EXPECT_NE(gone.iItemIndex, Shirt) << "the first set has it";
}

// Two books about monsters: one counts kills, the other wants things handed in and then pays. At
// the end the state of the second one is read over a new connection.
TEST(GameServer, FillsTheMonsterBook) {
    constexpr int Hare = 2001, HareTail = 3601, HareRow = 1, Item = 1;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("홍길동"));
    const auto season = [&] { return player.All<SP_SEASON_MONSTER_COLLECTION>().Last()._stSeasonMonsterCollection[0]; };
    player.Settle();
    EXPECT_EQ(season()._ui16Step, 0);
    ASSERT_TRUE(player.WarpTo(FieldWarp));
    for (int kills = 0; kills < 10; kills++) ASSERT_TRUE(player.Hunt(Hare));
    player.Settle();
    // Ten kills complete the first step, and the count begins again at 0.
    EXPECT_EQ(season()._ui16Step, 1);
    EXPECT_EQ(season()._ui32Count, 0u);

    const auto handIn = [&] {
        CP_MONSTER_DOGAM_INPUT request;
        request.iDogamIndex = HareRow;
        player.Send(request);
        return *player.Await<SP_MONSTER_DOGAM_INPUT>();
    };
    const auto claim = [&](int type, int index) {
        CP_MONSTER_DOGAM_REWARD request;
        request.i32Type = type;
        request.i32DogamIndex = index;
        player.Send(request);
        return int{player.Await<SP_MONSTER_DOGAM_REWARD>()->i32Result};
    };
    EXPECT_NE(handIn().i32Result, SUCCESS);
    CP_GM_Msg gift;
    gift.iType = Item;
    gift.iIndex = HareTail;
    gift.iCnt = 5;
    player.Send(gift);
    // Three tails are needed. Before each one the reward is claimed in vain, so it can't be had
    // after the first or the second. Of the five tails two are left over, and a fourth isn't
    // taken.
    for (int count = 1; count <= 3; count++) {
        EXPECT_NE(claim(0, HareRow), SUCCESS);
        EXPECT_EQ(handIn().i32Count, count);
    }
    EXPECT_NE(handIn().i32Result, SUCCESS) << "there is enough";
    EXPECT_EQ(claim(0, HareRow), SUCCESS);
    EXPECT_NE(claim(0, HareRow), SUCCESS);
    EXPECT_NE(claim(1, 0), SUCCESS) << "the others of its group are missing";

    player.Send(CP_RETURN_CHARSELECT());
    ASSERT_TRUE(player.Await<SP_RETURN_CHARSELECT>());
    Wanderer again(server);
    again.CharToken = player.CharToken;
    ASSERT_TRUE(again.Await<SP_Connected>() && again.SignOn(1) && again.ChooseServer());
    ASSERT_TRUE(again.Enter(player.Own.dwCharacterUnique));
    // The whole row is packed into one number, 65536 + 256 + 3. The 3 in the lowest bits is the
    // number of tails that were handed in.
    EXPECT_EQ(again.Own._ui32MonsterCollection[0], 1u << 16 | 1u << 8 | 3u);
}

// Fills the fourteen places of a record with pages, draws another option for one of them, and
// fetches the reward for the whole.
TEST(GameServer, KeepsRecords) {
    constexpr int Page = 3621, Ink = 3624, Item = 1, Money = 10;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("홍길동"));
    const auto give = [&](int type, int index, int count) {
        CP_GM_Msg gift;
        gift.iType = type;
        gift.iIndex = index;
        gift.iCnt = count;
        player.Send(gift);
    };
    const auto enter = [&](uint32_t place) {
        CP_CHRONICLE_REGIST request;
        request._uiChronicleIndex = 1;
        request._uiChroniclePiece = place;
        player.Send(request);
        return *player.Await<SP_CHRONICLE_REGIST>();
    };
    EXPECT_EQ(enter(1)._uiResult, uint32_t{ENUM_ALL_ERROR_CHRONICLE_REGIST_NOT_ENOUGH_MATERIAL});
    give(Item, Page, 20);
    give(Item, Ink, 1);
    give(Money, 5000, 0);
    // The record is complete with the last place and not before, which the answer has to say each
    // time. Every place gets an option on being filled.
    for (uint32_t place = 1; place <= 14; place++) {
        const auto entered = enter(place);
        EXPECT_NE(entered._dwChronicleList.uiOptionIndex[place - 1], 0u);
        EXPECT_EQ(entered._uiRegistComplete, place == 14 ? 1u : 0u);
    }
    EXPECT_EQ(enter(1)._uiResult, uint32_t{ENUM_ALL_ERROR_CHRONICLE_REGIST_REDECLARED_PART_ERROR});

    CP_CHRONICLE_OPTION_REROLL draw;
    draw._uiChronicleIndex = draw._uiChroniclePiece = 1;
    player.Send(draw);
    const auto drawn = player.Await<SP_CHRONICLE_OPTION_REROLL>();
    ASSERT_EQ(drawn->_uiResult, 0u);
    CP_CHRONICLE_OPTION_SELECT choice;
    choice._uiChronicleIndex = choice._uiChroniclePiece = 1;
    // Only options that were drawn can be chosen. A number that wasn't offered is refused and
    // leaves the draw open, so the second one can still be taken.
    choice._uiOptionIndex = 999;
    player.Send(choice);
    EXPECT_NE(player.Await<SP_CHRONICLE_OPTION_SELECT>()->_uiResult, 0u);
    choice._uiOptionIndex = drawn->_uiOptionIndex[1];
    player.Send(choice);
    EXPECT_EQ(player.Await<SP_CHRONICLE_OPTION_SELECT>()->_dwChronicleList.uiOptionIndex[0], drawn->_uiOptionIndex[1]);

    CP_CHRONICLE_COMPLETE reward;
    reward._uiChronicleIndex = 1;
    player.Send(reward);
    EXPECT_EQ(player.Await<SP_CHRONICLE_COMPLETE>()->_uiResult, 0u);
    player.Send(reward);
    EXPECT_NE(player.Await<SP_CHRONICLE_COMPLETE>()->_uiResult, 0u);
}

// A mission pays once, and only when it is fulfilled. Drinking five potions fulfils one, whose
// successor in the chain then begins with the five that were already drunk.
TEST(GameServer, PaysMissionsOnce) {
    constexpr int SignIn = 2, Drinker = 1201, NextDrinker = 1202, All = 2, Potion = 2001;
    Server::StandIn server;
    Wanderer player(server);
    ASSERT_TRUE(player.Play("흥부"));
    EXPECT_EQ(player.ClaimMission(SignIn), SUCCESS);
    EXPECT_NE(player.ClaimMission(SignIn), SUCCESS);
    EXPECT_NE(player.ClaimMission(Drinker), SUCCESS) << "nothing was drunk yet";
    EXPECT_NE(player.ClaimMission(12345), SUCCESS);

    for (int i = 0; i < 5; i++) {
        CP_ItemUse drink;
        drink.ItemIndex = Potion;
        for (const ItemInfo_New& item : player.Own.ItemLiveData)
            if (item.iIndex == Potion) drink.u64ItemUnique = item.i64unique;
        drink.ItemCount = 1;
        player.Send(drink);
        EXPECT_EQ(player.Await<SP_ItemUse>()->iResult, SUCCESS);
        // A potion needs its time before the next one, and without this pause the uses after the
        // first would be refused.
        server.Pass(10'000);
    }
    CP_ALL_PROCESS_REWARD all;
    all._i32RewardProcessType = All;
    player.Send(all);
    const auto answer = player.Await<SP_ALL_PROCESS_REWARD>();
    // Two missions are paid in one request here, with 300 and 500. The third value is a different
    // kind of reward.
    EXPECT_EQ(int64_t(answer->_i64RewardValue[0]), 300 + 500);
    EXPECT_EQ(int64_t(answer->_i64RewardValue[2]), 5);
    bool hasNext = false;
    const SP_MyQuestInfo now = player.All<SP_MyQuestInfo>().Last();
    for (const QuestInfo& mission : now.quest_Achieve)
        hasNext = hasNext || (mission.iQIDX == NextDrinker && mission.iCur == 5);
    EXPECT_TRUE(hasNext) << "the next of its chain goes on with the count";
}

// Reckoned in UTC this is 20 hours into a day; Korea is nine hours ahead, which gives 5 in the
// morning of the next one.
constexpr int NewWeek = 1'749'412'800; // a Monday begins for players, at 5 in the morning, and no month

// The server starts one minute before a new week. The daily mission is paid, comes back only when
// the border is passed, and the missions for the week and the month are compared after it.
TEST(GameServer, MissionsBeginAnewWhenTheirTimeIsOver) {
    constexpr int Day = 2, Week = 103, Month = 202, All = 2; // each counts days
    Server::StandIn server(Server::Options{.Date = NewWeek - 60});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("흥부"));
    EXPECT_EQ(player.ClaimMission(Day), SUCCESS);
    player.Send(CP_RETURN_CHARSELECT());
    // Signing in again on the same day mustn't renew anything, or a player could be paid as often
    // as he comes.
    ASSERT_TRUE(player.Await<SP_RETURN_CHARSELECT>() && player.ChooseServer());
    ASSERT_TRUE(player.Enter(player.Own.dwCharacterUnique));
    EXPECT_NE(player.ClaimMission(Day), SUCCESS) << "it is the same day";

    server.Pass(61'000);
    const auto news = player.Await<SP_Quest_Init>();
    ASSERT_TRUE(news);
    EXPECT_EQ(news->m_byInterval, 2);
    EXPECT_EQ(player.ClaimMission(Day), SUCCESS);
    CP_ALL_PROCESS_REWARD all;
    all._i32RewardProcessType = All;
    player.Send(all);
    ASSERT_TRUE(player.Await<SP_ALL_PROCESS_REWARD>());
    const SP_MyQuestInfo now = player.All<SP_MyQuestInfo>().Last();
    const auto countOf = [](const auto& missions, int index) {
        for (const QuestInfo& mission : missions)
            if (mission.iQIDX == index) return int(mission.iCur);
        return -1;
    };
    // All three count days. The week has just begun and has 1, while the month has the day before
    // and the new one and stands at 2.
    EXPECT_EQ(countOf(now.quest_Mission_Week, Week), 1);
    EXPECT_EQ(countOf(now.quest_Mission_Monthly, Month), 2) << "the month goes on";
}

// A called guardian stays for an hour, also while the server is off. The second server starts an
// hour and a second later, so the guardian has to leave right after the player comes.
TEST(GameServer, CalledGuardiansLeaveAndComeAgain) {
    constexpr int Beast = 102, Last = 100, Hour = 3600, Talisman = 4019, OfGuardian = 2;
    TemporaryFolder folder;
    Server::Options options;
    options.Accounts = folder.Path() + "/accounts";
    options.Date = NewWeek;
    const auto call = [](Wanderer& player, int type, int guardian) {
        CP_SINSUSELECT request;
        request.i32Type = type;
        request.i32SinsuIndex = guardian;
        player.Send(request);
        return *player.Await<SP_SINSUSELECT>();
    };
    // The same record also tells the times of other things. Only those for guardians are looked
    // at, and the last one counts; without any the result is an empty record.
    const auto timeLeft = [](Wanderer& player) {
        player.Settle();
        SP_UI_TIME_SETTING last;
        for (const auto& news : player.All<SP_UI_TIME_SETTING>())
            if (news._i32Type == OfGuardian) last = news;
        return last;
    };
    {
        Server::StandIn server(options);
        Wanderer player(server);
        ASSERT_TRUE(player.Play("홍길동"));
        // Type 100 calls the last one again. Before the first call there is none, and afterwards
        // the server has to remember it, also over its restart.
        EXPECT_NE(call(player, Last, 0)._i32Result, SUCCESS) << "there was none yet";
        ASSERT_EQ(call(player, 1, Beast)._i32Result, SUCCESS);
        EXPECT_EQ(timeLeft(player)._dwTime, Hour * 1000u);
    }
    options.Date += Hour + 1;
    Server::StandIn server(options);
    Wanderer player(server);
    ASSERT_TRUE(player.SignIn());
    ASSERT_TRUE(player.Enter(player.ChooseServer()->charInfo.charunique));
    server.Pass(1000);
    EXPECT_EQ(timeLeft(player)._i32Index, 0);
    EXPECT_EQ(call(player, Last, 0)._i32UseSinsuId, Beast);
    EXPECT_EQ(timeLeft(player)._i32Index, Beast);
    // Calling it again has used up a talisman.
    EXPECT_EQ(player.All<SP_Item_Del>().Last().iItemIndex, Talisman);
}

// Drinking and signing in count for missions, for an event and for a pass at the same time. The
// clock starts 90 seconds before the new day: the five potions take 50 of them, so the claims
// still fall on the old day, and the last minute leads 20 seconds into the new one.
TEST(GameServer, PassesAndEventsCountWhatIsDone) {
    constexpr int Potion = 2001, Level = 12, Growth = 2, OfMission = 30, OfPoints = 31, Login = 0, Kill = 1, Use = 3,
                  NextLogin = 5;
    Server::StandIn server(Server::Options{.Operators = {"test1"}, .Date = NewWeek - 90});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("홍길동"));
    player.Send(CP_EventList());
    ASSERT_TRUE(player.Await<SP_EventList>());
    const auto claims = [&](int type, int order) {
        CP_Event request;
        request.iEventType = type;
        request.iRewardOrder = order;
        player.Send(request);
        return player.Await<SP_Event>()->iResult == SUCCESS;
    };
    EXPECT_FALSE(claims(OfMission, Use));
    for (int i = 0; i < 5; i++) {
        CP_ItemUse drink;
        drink.ItemIndex = Potion;
        for (const ItemInfo_New& item : player.Own.ItemLiveData)
            if (item.iIndex == Potion) drink.u64ItemUnique = item.i64unique;
        drink.ItemCount = 1;
        player.Send(drink);
        ASSERT_EQ(player.Await<SP_ItemUse>()->iResult, SUCCESS);
        server.Pass(10'000);
    }
    EXPECT_TRUE(claims(OfMission, Use) && claims(OfMission, Login));
    // Already paid, not fulfilled, and the sign-in of the next day. All three have to be refused,
    // and a single success would make the whole expression true.
    EXPECT_FALSE(claims(OfMission, Use) || claims(OfMission, Kill) || claims(OfMission, NextLogin));
    // Each fulfilled mission of the event gives a point. There are two, but the first reward for
    // points takes five.
    EXPECT_FALSE(claims(OfPoints, 0)) << "two points of five";

    const auto pass = [&](int index) {
        CP_SEASONPASS_INFO request;
        request.i32SeasonPassIndex = index;
        player.Send(request);
        return player.Await<SP_SEASONPASS_INFO>()->_passInfo;
    };
    EXPECT_EQ(pass(1)._i32Exp, 10);
    CP_SEASONPASS_QUEST_INFO missions;
    missions._i32SeasonPassIndex = 1;
    player.Send(missions);
    EXPECT_EQ(int(player.Await<SP_SEASONPASS_QUEST_INFO>()->_questInfo[2]._i32Value), 2)
        << "coming and drinking were missions of the day";
    CP_GM_Msg rise;
    rise.iType = Level;
    rise.iIndex = 10;
    player.Send(rise);
    ASSERT_EQ(player.Await<SP_GM_Msg>()->iFailType, 0);
    EXPECT_EQ(pass(Growth)._i32Level, 2);
    // Reaching level 10 brings enough for the second step of the pass and 50 more. After the new
    // day has begun this has to stay the same, though daily missions are counted again.
    EXPECT_EQ(pass(Growth)._i32Exp, 50) << "what the first step didn't take";
    server.Pass(60'000);
    EXPECT_EQ(pass(Growth)._i32Exp, 50) << "a level is reached once, not every day";
}

// One article can be bought once a day and one once a week. The clock starts 90 seconds before the
// second day of a week. After three minutes the day's limit is gone, while that of the week still
// holds.
TEST(GameServer, LimitsOfTheCashShopEndWithTheirTime) {
    constexpr int OfDay = 2, OfWeek = 3, LimitReached = 379, Monday = 24 * 3600;
    Server::StandIn server(Server::Options{.Date = NewWeek + Monday - 90});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("홍길동"));
    const auto confirm = [&](int goods) {
        CP_Cash_Confirm request;
        request.CashShopID = goods;
        player.Send(request);
        return int(player.Await<SP_Cash_Confirm>()->Result);
    };
    for (int goods : {OfDay, OfWeek}) {
        CP_BuyCashShop purchase;
        purchase.iCSIDX = goods;
        purchase.iBuyCnt = 1;
        player.Send(purchase);
        ASSERT_EQ(player.Await<SP_BuyCashShop>()->iResult, SUCCESS);
        EXPECT_EQ(confirm(goods), LimitReached);
    }
    server.Pass(180'000);
    EXPECT_EQ(confirm(OfDay), SUCCESS);
    EXPECT_EQ(confirm(OfWeek), LimitReached);
}

// A sale that would end while the seller is away is held back. He has been gone for more than
// three minutes when he returns, and the news has to reach him then, with the type for sold.
TEST(GameServer, SellsForPlayersOnceTheyCanHearOfIt) {
    constexpr int Potion = 2001;
    Server::StandIn server;
    {
        Wanderer player(server);
        ASSERT_TRUE(player.Play("홍길동"));
        CP_Trade_Process sale;
        for (const ItemInfo_New& item : player.Own.ItemLiveData)
            if (item.iIndex == Potion) sale.u64ItemUnique = item.i64unique;
        sale.m_itemCount = 1;
        sale.m_Price = 100;
        player.Send(sale);
        ASSERT_EQ(player.Await<SP_Trade_Process>()->m_iResult, SUCCESS);
    }
    server.Pass(200'000); // by then its time would be over
    Wanderer player(server);
    ASSERT_TRUE(player.SignIn());
    ASSERT_TRUE(player.Enter(player.ChooseServer()->charInfo.charunique));
    server.Pass(2'000);
    player.Settle();
    ASSERT_FALSE(player.All<SP_Trade_Process>().Empty());
    EXPECT_EQ(player.All<SP_Trade_Process>().Last().m_iType, 4) << "sold";
}

// The event has a score for each player and one for the whole server. One player kills a hare and
// leaves; the other one sees the common score 10 higher and his own unchanged.
TEST(GameServer, AServerHuntsTogether) {
    Server::StandIn server;
    const auto scores = [](Wanderer& player) {
        player.Send(CP_EventList());
        const auto list = player.Await<SP_EventList>();
        return std::pair(int64_t{list->_i64CharScore}, int64_t{list->_i64ServerScore});
    };
    Wanderer other(server, "test2");
    ASSERT_TRUE(other.Play("임꺽정"));
    const auto before = scores(other);
    {
        Wanderer player(server);
        ASSERT_TRUE(player.Play("홍길동"));
        ASSERT_TRUE(player.WarpTo(FieldWarp));
        ASSERT_TRUE(player.Hunt(2001));
    }
    EXPECT_EQ(scores(other), std::pair(before.first, before.second + 10));
}

// Claims rewards of several events in a fixed order. The cases share one player, so each finds
// what the ones before have left.
TEST(GameServer, PaysFromEventsOnce) {
    Server::StandIn server;
    Wanderer player(server);
    ASSERT_TRUE(player.Play("홍길동"));
    player.Send(CP_EventList());
    const auto list = player.Await<SP_EventList>();
    ASSERT_TRUE(list);
    player.Send(CP_EventList());
    // The first list of the day counts the visit and says so, the second doesn't. In the first
    // list the value is 0, in the second 1.
    EXPECT_EQ(std::pair(int(list->m_AttendInfo.iVar2), int(player.Await<SP_EventList>()->m_AttendInfo.iVar2)),
              std::pair(0, 1))
        << "today is new once";
    const auto claim = [&](int type, int order, uint32_t event) {
        CP_Event request;
        request.iEventType = type;
        request.iRewardOrder = order;
        request.uEUnique = event;
        player.Send(request);
        return int(player.Await<SP_Event>()->iResult);
    };
    constexpr int Day = 100, Exchange = 22, Choose = 23, Open = 24, Take = 25, Level = 212;
    const struct {
        int Type, Order;
        uint32_t Event;
        bool IsPaid;
    } cases[] = {
        {Day, 1, list->m_AttendanceEvent.uEUnique, true},
        {Day, 1, list->m_AttendanceEvent.uEUnique, false}, // again
        {Day, 14, list->m_AttendanceEvent.uEUnique, false},
        {Day, 1, 12345, false},
        {Level, 0, 0, true},
        {Level, 7, 0, false},
        {Exchange, 5, 0, true},
        {Exchange, 5, 0, false},
        {Open, 0, 0, false},     // no reward is chosen
        {Choose, 251, 0, false}, // that of another floor
        {Choose, 151, 0, true},
        {Open, 0, 0, true},
        {Open, 0, 0, false},
        {Open, 36, 0, false},
        {12345, 0, 0, false},
    };
    // Compares success with the expectation and nothing more, so the codes of the refusals are
    // free. The message names type and order, as the line is the same for every case.
    for (const auto& each : cases)
        EXPECT_EQ(claim(each.Type, each.Order, each.Event) == SUCCESS, each.IsPaid) << each.Type << " " << each.Order;
    // There are 36 lots, 0 to 35. The first was opened in the table, where 36 was refused; these
    // are the rest. As all of them are open then, the prize has to be found wherever it was
    // hidden.
    for (int lot = 1; lot < 36; ++lot) claim(Open, lot, 0);
    EXPECT_EQ(claim(Take, 0, 0), SUCCESS) << "the prize lies under one of the lots";
}

// The first three clans of the list differ in whom they take: anybody, whoever is approved, or
// nobody. The test applies to each of them and then goes through what a plain member can do.
TEST(GameServer, KeepsClans) {
    Server::StandIn server;
    Wanderer one(server, "test1"), two(server, "test2");
    ASSERT_TRUE(one.Play("홍길동") && two.Play("임꺽정"));
    auto act = [](Wanderer& player, int type, uint32_t unique) {
        CP_Munpa request;
        request.iType = type;
        request.uUnique = unique;
        player.Send(request);
        return *player.Await<SP_Munpa>();
    };
    constexpr int Apply = 102, Withdraw = 103, Joined = 104, Exile = 105, Leave = 1001;
    CP_Munpa_List all;
    one.Send(all);
    const auto list = one.Await<SP_Munpa_List>()->MunpaList;
    const uint32_t open = list[0].uMUnique, careful = list[1].uMUnique, closed = list[2].uMUnique;
    EXPECT_NE(act(one, Apply, closed).iResult, 0);
    // The type in the answer tells the two cases apart: here it stays an application, which can be
    // withdrawn once, while the open clan answers with the type for joined.
    EXPECT_EQ(act(one, Apply, careful).iType, Apply);
    EXPECT_EQ(act(one, Withdraw, careful).iResult, 0);
    EXPECT_NE(act(one, Withdraw, careful).iResult, 0);

    const SP_Munpa joined = act(one, Apply, open);
    EXPECT_EQ(joined.iType, Joined);
    EXPECT_EQ(joined._Munpa_Info.munpaUnique, open);
    two.Settle();
    // Another player who stands by is told of the new clan under the player's name.
    EXPECT_EQ(two.All<SP_Munpa_Appear>().Last()._Munpa_Info.munpaUnique, open);
    EXPECT_NE(act(one, Exile, 900'000'002).iResult, 0); // a plain member
    one.Send(CP_Munpa_Member_List());
    const auto members = one.Await<SP_Munpa_Member_List>()->MunpaMemberList;
    EXPECT_TRUE(std::any_of(members.begin(), members.end(), [](const auto& slot) { return slot.name == "홍길동"; }));
    EXPECT_EQ(act(one, Leave, 0).iResult, 0);
    one.Send(CP_Munpa_Info());
    // Having left, the player belongs to no clan, and the request for information about it is
    // answered with 7.
    EXPECT_EQ(one.Await<SP_Munpa_Info>()->iResult, 7);
}

// A clan has techniques and armories that strengthen its members. The test reads both shares
// before the player joins, as a member, and after he has left.
TEST(GameServer, ClansMakeTheirMembersStronger) {
    constexpr int Apply = 102, Leave = 1001, IronFist = 1, OfBuffs = 10, OfArmories = 13;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer master(server, "test1"), member(server, "test2");
    ASSERT_TRUE(master.Play("홍길동") && member.Play("임꺽정"));
    const uint32_t clan = master.FoundClan();
    const auto act = [&](int type) {
        CP_Munpa request;
        request.iType = type;
        request.uUnique = clan;
        member.Send(request);
        return int{member.Await<SP_Munpa>()->iResult};
    };
    const auto powers = [&] {
        // The server reckons these values again from time to time, so a little more than a second
        // goes by first. The pair has the share of the techniques and that of the armories.
        server.Pass(1100);
        member.Settle();
        const SP_USER_CONTENTS_POWER power = member.All<SP_USER_CONTENTS_POWER>().Last();
        return std::pair(int{power.i32ContentsPower[OfBuffs]}, int{power.i32ContentsPower[OfArmories]});
    };
    CP_MUNPA_BUFF_UPGRADE technique;
    technique._i32BuffIndex = IronFist;
    master.Send(technique);
    ASSERT_EQ(master.Await<SP_MUNPA_BUFF_UPGRADE>()->_i32Result, SUCCESS);
    // The technique is already there, but he isn't a member yet. The same technique gives 120 as
    // soon as he has joined.
    EXPECT_EQ(powers(), std::pair(0, 0));
    ASSERT_EQ(act(Apply), SUCCESS);
    EXPECT_EQ(powers(), std::pair(120, 0));
    constexpr auto OnMonsters = static_cast<int64_t>(BALANCE_POWER_PARTS32::INCREASE_PVE_POWER);
    EXPECT_EQ(member.All<SP_CharStat>().Last().balanceInfo._i32PartsArray[OnMonsters], 12);
    CP_GUILD_ARMORY armory;
    armory._ui32Type = 1;
    master.Send(armory);
    ASSERT_EQ(master.Await<SP_GUILD_ARMORY>()->_ui32Result, 0u);
    EXPECT_EQ(powers(), std::pair(120, 360));
    ASSERT_EQ(act(Leave), SUCCESS);
    EXPECT_EQ(powers(), std::pair(0, 0));
    // Whoever leaves has to wait before he can join again, or members could come and go as they
    // like.
    EXPECT_EQ(act(Apply), ENUM_ALL_ERROR_MUNPA_JOIN_COOLTIME_ERROR);
}

// A player joins a clan and stays away. The second server starts eight days later, more than a
// week, so a week has ended in between wherever in the week the test runs.
TEST(GameServer, ANewWeekRewardsTheMembersOfAClan) {
    constexpr uint32_t MailWaits = 1 << 2;
    TemporaryFolder folder;
    Server::Options options;
    options.Accounts = folder.Path() + "/accounts.json";
    uint32_t hero = 0;
    {
        Server::StandIn server(options);
        Wanderer player(server);
        ASSERT_TRUE(player.Play("홍길동"));
        hero = player.Own.dwCharacterUnique;
        CP_Munpa request;
        request.iType = 102;
        request.uUnique = 1;
        player.Send(request);
        ASSERT_EQ(player.Await<SP_Munpa>()->iType, 104);
        server.Pass(1100);
    }
    options.Date = static_cast<int>(time(nullptr)) + 8 * 24 * 3600;
    Server::StandIn server(options);
    Wanderer player(server);
    ASSERT_TRUE(player.SignIn() && player.ChooseServer() && player.Enter(hero));
    // The badge is set on entering, so the player learns of the mail without asking. The reward
    // has to be there once, though more than one day has passed.
    EXPECT_TRUE(player.Own.dwBadgeInfo & MailWaits);
    player.Send(CP_Mail_List());
    const auto mails = player.Await<SP_Mail_List>()->m_MailList;
    EXPECT_EQ(std::ranges::count_if(mails, [](const Mail& mail) { return mail.m_wszSendName == "청룡문"; }), 1);
}

// Two masters propose, accept, end and declare. The first row of numbers are the types that are
// asked for, the second those that come back or are heard by the other one.
TEST(GameServer, ClansBecomeAlliesAndEnemies) {
    constexpr int Propose = 1, Accept = 3, EndAlliance = 4, DeclareEnemy = 10;
    constexpr int Asked = 1, Allied = 2, Ended = 4, Hostile = 10, WasAsked = 13;
    Server::StandIn server(Server::Options{.Operators = {"test1", "test2"}});
    Wanderer one(server, "test1"), two(server, "test2");
    ASSERT_TRUE(one.Play("홍길동") && two.Play("임꺽정"));
    const uint32_t moon = one.FoundClan("달빛문"), sun = two.FoundClan("햇빛문");
    const auto ask = [](Wanderer& player, int type, uint32_t clan, const std::string& name = "") {
        CP_Munpa_Alliance request;
        request.iType = type;
        request.uTargetUnique = clan;
        request.strName = name;
        player.Send(request);
        const auto answer = player.Await<SP_Munpa_Alliance>();
        // A refusal becomes -1, and otherwise the type tells what has come of the request. Both
        // masters get the same record, so each ask and hears takes one message, in the order in
        // which they come.
        return answer->iResult != SUCCESS ? -1 : int{answer->iType};
    };
    const auto hears = [](Wanderer& player) { return int{player.Await<SP_Munpa_Alliance>()->iType}; };
    EXPECT_EQ(ask(two, Accept, moon), -1) << "nobody has asked";
    EXPECT_EQ(ask(one, Propose, 0, "햇빛문"), Asked);
    EXPECT_EQ(hears(two), WasAsked);
    EXPECT_EQ(ask(two, Accept, moon), Allied);
    EXPECT_EQ(hears(one), Allied);
    // An ally can't be declared an enemy. After the alliance has ended the same request is
    // granted, and then the other side can't propose one.
    EXPECT_EQ(ask(one, DeclareEnemy, 0, "햇빛문"), -1);
    EXPECT_EQ(ask(one, EndAlliance, sun), Ended);
    EXPECT_EQ(hears(two), Ended);
    EXPECT_EQ(ask(one, DeclareEnemy, 0, "햇빛문"), Hostile);
    EXPECT_EQ(ask(two, Propose, moon), -1) << "to whom it is an enemy";
    EXPECT_EQ(ask(one, Propose, 0, "청룡문"), Asked);
    // A clan without real players has nobody who could answer, so it accepts by itself and the
    // master hears it right away.
    EXPECT_EQ(hears(one), Allied) << "invented clans agree at once";
}

// What a clan has paid for a siege isn't lost with the one who declared it.
static void PassDeclarationOn(bool byDeletion) {
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer one(server, "test1"), two(server, "test2"), member(server, "test3");
    ASSERT_TRUE(one.Play("홍길동") && two.Play("임꺽정") && member.Play("장길산"));
    constexpr int ChangeRank = 4, Apply = 102, Leave = 1001, TakesBack = 1;
    const uint32_t own = one.FoundClan();
    const auto act = [](Wanderer& player, int type, uint32_t unique, int value = 0) {
        CP_Munpa request;
        request.iType = type;
        request.uUnique = unique;
        request.iVar1 = value;
        player.Send(request);
        return int{player.Await<SP_Munpa>()->iResult};
    };
    // The member joins before the second player. When the master is deleted, the deputy has to
    // come before whoever has been there longest.
    ASSERT_EQ(act(member, Apply, own), SUCCESS);
    ASSERT_EQ(act(two, Apply, own), SUCCESS);
    const auto promote = [&](MunpaMemberClass rank) {
        return act(one, ChangeRank, two.Own.dwCharacterUnique, static_cast<int>(rank));
    };
    // Gives the coins that the clan has afterwards, or -1 after a refusal. Type 0 declares and
    // type 1 takes the declaration back.
    const auto declare = [](Wanderer& player, int paid, int type) {
        CP_TAVRIN_CASTLE_DECLARE request;
        request.i32CastleIndex = 1;
        request.i32DeclareCost = paid;
        request.i32Type = type;
        player.Send(request);
        const auto answer = player.Await<SP_TAVRIN_CASTLE_DECLARE>();
        return answer->i32Result == SUCCESS ? int64_t{answer->i64MunpaCoin} : -1;
    };
    constexpr int Price = 1'000'000, All = 60'000'000;
    // The price leaves the treasury: 60 million less one million. At the end the successor takes
    // the declaration back and the treasury has to be full again, though he hasn't made it
    // himself.
    ASSERT_EQ(declare(one, Price, 0), All - Price);
    // Two ways to a new master. In one the master is deleted and the server chooses the successor,
    // in the other he hands the clan over and leaves.
    if (byDeletion) {
        ASSERT_EQ(promote(MunpaMemberClass::ViceMaster), SUCCESS);
        ASSERT_TRUE(one.Delete()); // the deputy is next, though the other has been there for longer
    } else {
        ASSERT_EQ(promote(MunpaMemberClass::Master), SUCCESS);
        ASSERT_EQ(act(one, Leave, 0), SUCCESS);
    }
    EXPECT_EQ(declare(two, 0, TakesBack), All);
}
TEST(GameServer, DeclarationsPassToTheNextMaster) {
    for (bool byDeletion : {false, true}) PassDeclarationOn(byDeletion);
}

// Follows coins and rubies of a clan through a siege. Withdrawing costs a tenth, while an army
// that is disbanded gives back everything.
TEST(GameServer, ClansPayForTheirSieges) {
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer master(server, "test1");
    ASSERT_TRUE(master.Play("홍길동"));
    master.FoundClan();
    // Read without settling, which works because the news about the treasury comes before the
    // answer that ask has awaited.
    const auto coins = [&] { return int64_t{master.All<SP_Munpa_Storage>().Last().uMunpaCoin}; };
    const auto ask = [&](int type, int64_t value1 = 0, int value2 = 0) {
        CP_CastleProcess request;
        request._i32Type = type;
        request._i32CastleIndex = 1;
        request._i64Value1 = value1;
        request._i32Value2 = value2;
        master.Send(request);
        return int{master.Await<SP_CastleProcess>()->_i32Result};
    };
    enum { Declare = 1, Withdraw = 2, Raise = 120, Disband = 122 };
    constexpr int64_t All = 60'000'000, Paid = 5'000'000;
    constexpr int Rubies = 24'000, PaidRubies = 1000;
    ASSERT_EQ(ask(Declare, Paid, PaidRubies), SUCCESS);
    EXPECT_EQ(coins(), All - Paid);
    ASSERT_EQ(ask(Withdraw), SUCCESS);
    // Of the 5 million a tenth is kept, so 59.5 million are there. Of the 1000 rubies 100 are
    // kept, which leaves 23900.
    EXPECT_EQ(coins(), All - Paid / 10);
    EXPECT_EQ(int(master.All<SP_Munpa_Storage>().Last().uMunpaDia), Rubies - PaidRubies / 10);
    // The whole sum is no longer there after that loss, so a declaration for all 60 million is
    // refused.
    EXPECT_EQ(ask(Declare, All), ENUM_ALL_ERROR_MUNPA_ERROR_MONEY);
    ASSERT_EQ(ask(Declare, Paid), SUCCESS);
    // The siege goes through stages by time. Armies can be raised only in a later one, which has
    // come after 13 seconds.
    server.Pass(13'000); // now armies are raised
    const int64_t before = coins();
    ASSERT_EQ(ask(Raise, 0, 1'000'000), SUCCESS);
    EXPECT_EQ(coins(), before - 1'000'000);
    ASSERT_EQ(ask(Disband), SUCCESS);
    EXPECT_EQ(coins(), before);
}

// What the master does in a siege holds for the clan: members see the castle as theirs and hear of
// the taxes. Setting taxes and disbanding the army is for the master alone.
TEST(GameServer, AClanSharesItsSiege) {
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer master(server, "test1"), member(server, "test2");
    ASSERT_TRUE(master.Play("홍길동") && member.Play("임꺽정"));
    const uint32_t clan = master.FoundClan();
    CP_Munpa join;
    join.iType = 102;
    join.uUnique = clan;
    member.Send(join);
    ASSERT_EQ(member.Await<SP_Munpa>()->iResult, SUCCESS);
    const auto ask = [](Wanderer& player, int type, int64_t value1, int value3) {
        CP_CastleProcess request;
        request._i32Type = type;
        request._i32CastleIndex = 1;
        request._i64Value1 = value1;
        request._i32Value3 = static_cast<uint32_t>(value3);
        player.Send(request);
        return int{player.Await<SP_CastleProcess>()->_i32Result};
    };
    enum { Declare = 1, SetTaxes = 4 };
    // Three taxes in four bits each, all at 1, which makes 1 + 16 + 256 = 273.
    constexpr int Lowest = 1 | 1 << 4 | 1 << 8;
    ASSERT_EQ(ask(master, Declare, 5'000'000, 0), SUCCESS);
    // Nobody else has declared, so the clan owns the castle when the time is over.
    server.Pass(11'000);
    member.Settle();
    member.Send(CP_CastleInfo());
    EXPECT_EQ(member.Await<SP_CastleInfo>()->_CastleInfo._ui32GuildUnique, clan);
    EXPECT_NE(ask(member, SetTaxes, 0, Lowest), SUCCESS) << "that is up to the master";
    ASSERT_EQ(ask(master, SetTaxes, 0, Lowest), SUCCESS);
    member.Settle();
    EXPECT_EQ(member.All<SP_Tax>().Last().uiTax & 0xFF, 1u);

    // So it does with the army, also when another one leads it.
    enum { Raise = 120, Disband = 122 };
    constexpr int ChangeRank = 4, Bounty = 1000;
    server.Pass(2000);
    // The bounty is paid in rubies. They are read after it, so that the sum at the end is this
    // plus the bounty.
    ASSERT_EQ(ask(master, Raise, Bounty, 0), SUCCESS);
    master.Settle();
    const int rubies = static_cast<int>(master.All<SP_Munpa_Storage>().Last().uMunpaDia);
    CP_MercenaryList list;
    list.iCastleID = 1;
    member.Send(list);
    const auto army = member.Await<SP_MercenaryList>();
    EXPECT_EQ(std::pair(int{army->iResult}, int{army->iBounty_Dia}), std::pair(0, Bounty));
    EXPECT_NE(ask(member, Disband, 0, 0), SUCCESS);
    CP_Munpa handOver;
    handOver.iType = ChangeRank;
    handOver.uUnique = member.Own.dwCharacterUnique;
    handOver.iVar1 = static_cast<int>(MunpaMemberClass::Master);
    master.Send(handOver);
    ASSERT_EQ(master.Await<SP_Munpa>()->iResult, SUCCESS);
    ASSERT_EQ(ask(member, Disband, 0, 0), SUCCESS);
    member.Settle();
    // The army belongs to the clan and not to the one who raised it. So the new master can disband
    // it, and the bounty comes back to the treasury.
    EXPECT_EQ(static_cast<int>(member.All<SP_Munpa_Storage>().Last().uMunpaDia), rubies + Bounty);
}

// Goes into a battle, loses the connection, comes back and leaves through the request for
// dungeons. That has to end the battle like its own way out. A second battle then ends without the
// player.
TEST(GameServer, EveryWayOutOfABattleEndsIt) {
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer master(server);
    ASSERT_TRUE(master.Play("홍길동"));
    master.FoundClan();
    CP_TAVRIN_CASTLE_DECLARE declaration;
    declaration.i32CastleIndex = 1;
    declaration.i32DeclareCost = 1'000'000;
    master.Send(declaration);
    ASSERT_EQ(master.Await<SP_TAVRIN_CASTLE_DECLARE>()->i32Result, SUCCESS);
    // The battle begins two minutes after the declaration, and before that the way there is
    // closed.
    server.Pass(121'000);
    CP_TAVRIN_CASTLE_BATTLEMAP way;
    way.i32CastleIndex = 1;
    master.Send(way);
    ASSERT_TRUE(master.EnterMap());

    Wanderer again(server); // the first connection is lost
    again.CharToken = master.CharToken;
    ASSERT_TRUE(again.Await<SP_Connected>() && again.SignOn(1));
    // Before the map is ordered, the client is told which castle is fought for. Without this it
    // would be on the battlefield and know nothing of a battle.
    const auto battle = again.Await<SP_TAVRIN_CASTLE_BATTLEMAP>();
    ASSERT_TRUE(battle) << "who comes back knows where he is";
    EXPECT_EQ(battle->i32CastleIndex, 1);
    ASSERT_TRUE(again.EnterMap());
    CP_PK_MODE fights; // as clients do there
    fights.i32Mode = 1;
    again.Send(fights);
    again.Settle();
    ASSERT_TRUE(again.All<SP_Tendency>().Last().pkMode);

    again.Send(CP_Dungeon_Out());
    ASSERT_TRUE(again.EnterMap());
    EXPECT_EQ(again.Await<SP_TAVRIN_CASTLE_BATTLE_END>()->_wcOwnerCharName.Text(), "홍길동");
    // Players may fight each other in there. The mode has to be off when he is back, or he would
    // go on fighting outside.
    EXPECT_FALSE(again.All<SP_Tendency>().Last().pkMode);

    again.Send(declaration);
    ASSERT_EQ(again.Await<SP_TAVRIN_CASTLE_DECLARE>()->i32Result, SUCCESS);
    // 52 minutes are the time until a battle is over after its declaration, and the second more
    // lets the server notice it. The count is 2 because the first battle was told as well.
    server.Pass(52 * 60'000 + 1100);
    again.Settle();
    EXPECT_EQ(again.All<SP_TAVRIN_CASTLE_BATTLE_END>().Count(), 2) << "who stays away hears of it, too";
}

// Master and member are both in the battle. When the master leaves, it is decided for his clan,
// and the member who is still inside is led out too.
TEST(GameServer, WhoeverFightsForACastleWinsIt) {
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer master(server, "test1"), member(server, "test2");
    ASSERT_TRUE(master.Play("홍길동") && member.Play("임꺽정"));
    const uint32_t clan = master.FoundClan();
    CP_Munpa join;
    join.iType = 102;
    join.uUnique = clan;
    member.Send(join);
    ASSERT_EQ(member.Await<SP_Munpa>()->iResult, SUCCESS);
    CP_TAVRIN_CASTLE_DECLARE declaration;
    declaration.i32CastleIndex = 1;
    declaration.i32DeclareCost = 1'000'000;
    master.Send(declaration);
    ASSERT_EQ(master.Await<SP_TAVRIN_CASTLE_DECLARE>()->i32Result, SUCCESS);
    server.Pass(121'000);
    CP_TAVRIN_CASTLE_BATTLEMAP way;
    way.i32CastleIndex = 1;
    for (Wanderer* fighter : {&master, &member}) {
        fighter->Send(way);
        ASSERT_TRUE(fighter->EnterMap());
    }
    server.Pass(1100);
    way.i32Type = 2; // out
    master.Send(way);
    ASSERT_TRUE(master.EnterMap());
    EXPECT_EQ(master.Await<SP_TAVRIN_CASTLE_BATTLE_END>()->_wcOwnerCharName.Text(), "홍길동");
    EXPECT_EQ(master.Await<SP_TAVRIN_CASTLE_INFO>()->stSaveData._ui32OwnerClanunique, clan);
    server.Pass(1100);
    // He hasn't asked for anything. The order to load the map comes from the server, soon after
    // the battle has ended.
    ASSERT_TRUE(member.EnterMap()) << "it is over for him, too";
    EXPECT_EQ(member.Await<SP_TAVRIN_CASTLE_BATTLE_END>()->_wcOwnerCharName.Text(), "홍길동");
}

// Volunteers apply when an army is raised, according to its terms. The ones that were taken for
// one battle mustn't be missing for the next.
TEST(GameServer, EveryArmyFindsItsOwnVolunteers) {
    enum { Look, TakeAll = 3 };
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer master(server);
    ASSERT_TRUE(master.Play("홍길동") && master.FoundClan() != 0);
    const auto waiting = [&](int type) {
        CP_WORLD_TAVRIN_MASTER_ARMY_PROCESS request;
        request.i32Type = type;
        master.Send(request);
        const auto answer = master.Await<SP_WORLD_TAVRIN_MASTER_ARMY_PROCESS>();
        // Empty places have the number 0, so only the real ones are counted. The request of type 3
        // takes all of them, and the list in its answer is then empty.
        return std::ranges::count_if(answer->stWorldArmyList, [](const auto& one) { return one._i32CharUnique != 0; });
    };
    const auto raise = [&](int power, int joinType) {
        CP_WORLD_TAVRIN_ARMY_SETTING_CHANGE terms;
        terms.i32CombatPower = power;
        terms.i32JoinType = joinType;
        master.Send(terms);
        return int{master.Await<SP_WORLD_TAVRIN_ARMY_SETTING_CHANGE>()->i32Result};
    };
    ASSERT_EQ(raise(45'000, 0), SUCCESS);
    EXPECT_EQ(waiting(Look), 2) << "the third one is too weak";
    EXPECT_EQ(waiting(TakeAll), 0);
    // After 54 minutes the battle is over and a new army can be raised. With a limit of 0 all
    // three volunteers are strong enough.
    server.Pass(54 * 60'000); // the battle is over
    ASSERT_EQ(raise(0, 0), SUCCESS);
    EXPECT_EQ(waiting(Look), 3);
    // With the second way of joining nobody waits for a consent, so the list is empty right from
    // the start.
    ASSERT_EQ(raise(0, 1), SUCCESS);
    EXPECT_EQ(waiting(Look), 0) << "they come at once";
}

// A player applies to a clan and is then deleted. His application has to go with him, so the
// master can't approve it any more.
TEST(GameServer, WhoeverIsDeletedWantsToJoinNoClan) {
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer one(server, "test1"), two(server, "test2");
    ASSERT_TRUE(one.Play("홍길동") && two.Play("임꺽정"));
    constexpr int Settings = 0, Approve = 100, Apply = 102, ByApplication = 1;
    const uint32_t clan = one.FoundClan(), applicant = two.Own.dwCharacterUnique;
    const auto act = [](Wanderer& player, int type, uint32_t unique) {
        CP_Munpa request;
        request.iType = type;
        request.uUnique = unique;
        // Sent with every request, but it matters for the settings, where it makes new members
        // wait for approval. Without this the second player would be in at once and leave no
        // application.
        request.iVar1 = ByApplication;
        player.Send(request);
        return int{player.Await<SP_Munpa>()->iResult};
    };
    ASSERT_EQ(act(one, Settings, 0), SUCCESS);
    ASSERT_EQ(act(two, Apply, clan), SUCCESS);
    ASSERT_TRUE(two.Delete());
    EXPECT_EQ(act(one, Approve, applicant), ENUM_ALL_ERROR_MNPAERR_NOT_IN_REQUEST);
}

// A faction is chosen with a certain quest of the story and can be changed later, but not by a
// member of a clan. Whoever is in a clan without a faction may still choose the first one.
TEST(GameServer, AFactionIsJoinedInItsQuestAndChangedOutsideOfClans) {
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("홍길동"));
    constexpr int Accept = 1, Story = 11, First = 1, Choice = 10;
    // Puts the player at a quest, accepts it with a choice, and looks whether news about the
    // faction has come. The count from before tells it from older news, and 0 means that nothing
    // was joined.
    const auto joinedBy = [&](int quest, int side) {
        const int before = player.All<SP_DISPOSITION_CHANGE>().Count();
        player.Order(Story, quest);
        player.Settle();
        CP_Quest_Process request;
        request.iType = Accept;
        request.iQIDX = quest;
        request.iSelectNum = side;
        player.Send(request);
        EXPECT_EQ(player.Await<SP_Quest_Process>()->iResult, SUCCESS);
        player.Settle();
        const auto news = player.All<SP_DISPOSITION_CHANGE>();
        return news.Count() > before ? int{news.Last()._i32Disposition} : 0;
    };
    const auto changesTo = [&](int side) {
        CP_DISPOSITION_CHANGE request;
        request._i32Disposition = side;
        player.Send(request);
        player.Settle();
        return player.All<SP_DISPOSITION_CHANGE>().Last()._i32Result == SUCCESS;
    };
    EXPECT_EQ(joinedBy(First, 1), 0);
    // There is no faction 7. The quest is accepted nevertheless, and the choice stays open for the
    // next attempt.
    EXPECT_EQ(joinedBy(Choice, 7), 0);
    EXPECT_EQ(joinedBy(Choice, 2), 2);
    EXPECT_EQ(joinedBy(Choice, 1), 0) << "once";
    EXPECT_TRUE(changesTo(1));
    ASSERT_NE(player.FoundClan(), 0u);
    EXPECT_FALSE(changesTo(2));

    // Whoever was in a clan before there were factions gets his first one.
    Wanderer member(server, "test2");
    ASSERT_TRUE(member.Play("임꺽정"));
    CP_Munpa_List all;
    member.Send(all);
    CP_Munpa request;
    request.iType = 102;
    request.uUnique = member.Await<SP_Munpa_List>()->MunpaList[0].uMUnique;
    member.Send(request);
    ASSERT_EQ(member.Await<SP_Munpa>()->iType, 104);
    CP_DISPOSITION_CHANGE first;
    first._i32Disposition = 2;
    member.Send(first);
    EXPECT_EQ(member.Await<SP_DISPOSITION_CHANGE>()->_i32Result, SUCCESS);
}

// Three donations a day are allowed. After that a boss is called, met and slain, and all the
// rewards that the tables name have to be in the news.
TEST(GameServer, ClansTakeDonationsAndCallBosses) {
    constexpr int Membership = 1301, Pillar = 1302; // missions
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("홍길동") && player.FoundClan() != 0);
    EXPECT_EQ(player.ClaimMission(Membership), SUCCESS) << "who founds a clan belongs to one";
    const auto left = [&] {
        player.Send(CP_Munpa_Info());
        // Seven bits from bit 16 on hold the number of donations that are left for today.
        return player.Await<SP_Munpa_Info>()->uMunpaInfo2 >> 16 & 127;
    };
    // Too many at once are refused as a whole: 4 of 3 leaves 3, 2 of 3 leaves 1, 2 of 1 leaves 1,
    // and the last one leaves 0. Only the 2 and the 1 count for the mission, which is 3.
    for (const auto& [count, result, remain] : {std::tuple{4, int{ENUM_ALL_ERROR_MUNPA_ERROR_DONATION_COUNT}, 3},
                                                {2, int{SUCCESS}, 1},
                                                {2, int{ENUM_ALL_ERROR_MUNPA_ERROR_DONATION_COUNT}, 1},
                                                {1, int{SUCCESS}, 0}}) {
        CP_Munpa donation;
        donation.iType = 7;
        donation.iVar1 = 1;
        donation.iVar2 = count;
        player.Send(donation);
        EXPECT_EQ(player.Await<SP_Munpa>()->iResult, result) << count;
        EXPECT_EQ(left(), remain);
    }
    EXPECT_EQ(player.MissionCount(Pillar), 3);

    const auto process = [&](RaidProcess_Type type, int difficulty) {
        CP_MUNPA_RAID_PROCESS request;
        // The boss is named only when he is called. For the other types the server has to know by
        // itself which one is there, and answers with his number, the difficulty and whether time
        // is left.
        request._i32BossIndex = type == RaidProcess_Type::Summon ? 1 : 0;
        request._i32Raiddiff = difficulty;
        request._i32Type = static_cast<int>(type);
        player.Send(request);
        const auto answer = player.Await<SP_BANGPA_RAID_PROCESS>();
        return std::tuple(int{answer->_i32BossIndex}, int{answer->_i32Raiddiff}, answer->_ui32RemainTime != 0);
    };
    EXPECT_EQ(process(RaidProcess_Type::Summon_Check, 0), std::tuple(0, 0, false));
    process(RaidProcess_Type::Summon, 2);
    EXPECT_EQ(process(RaidProcess_Type::Summon_Check, 0), std::tuple(1, 2, true));
    EXPECT_EQ(process(RaidProcess_Type::Join, 0), std::tuple(1, 2, true));
    ASSERT_TRUE(player.EnterMap());
    EXPECT_GT(player.Await<SP_MUNPA_RAID_TIME_INFO>()->_dwRaidTime, 1700u);

    // Whoever has slain it gets all that the window shows, once.
    constexpr int Level = 12, Boss = 2006;
    // At level 300 the player can beat the boss alone.
    player.Order(Level, 300);
    ASSERT_TRUE(player.Hunt(Boss, [] { return true; }));
    server.Pass(100);
    player.Settle();
    ASSERT_EQ(player.All<SP_BANGPA_RAID_MESSAGE>().Count(), 1);
    // Reads the same tables as the server, so the rewards are compared with the contents and not
    // with numbers in the test. The paths are relative, so the test has to run where these folders
    // are.
    const Server::World world("content", "server/world");
    EXPECT_EQ(world.Dungeons.at({6, 1, 2}).Rewards.Count(), 3);
    std::set<int> found;
    for (const SP_Item& news : player.All<SP_Item>()) found.insert(news.item.iIndex);
    for (const Server::Choice& reward : world.Dungeons.at({6, 1, 2}).Rewards)
        EXPECT_TRUE(found.contains(reward.Item)) << reward.Item;
    constexpr int Drawn = 502;
    // One of the rewards is drawn from a table, so it is enough that any of its outcomes was
    // received.
    EXPECT_TRUE(
        std::ranges::any_of(world.Draws.at(Drawn), [&](const auto& outcome) { return found.contains(outcome.Index); }));
    process(RaidProcess_Type::Exit, 0);
    ASSERT_TRUE(player.EnterMap());
    CP_MUNPA_RAID_PROCESS again;
    again._i32Type = static_cast<int>(RaidProcess_Type::Join);
    player.Send(again);
    // The raid has been won, so going in again is refused for the count.
    EXPECT_EQ(player.Await<SP_BANGPA_RAID_PROCESS>()->_i32Result, ENUM_ALL_ERROR_DUNGEON_ERROR_COUNT);
}

// The clan's stations bring a share each day. The money and the diamonds in the answer have to be
// the ones that the player really gets.
TEST(GameServer, StationsPayWhoTheyAreSharedWith) {
    constexpr int AtFirst = 500; // diamonds
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("홍길동"));
    const uint32_t clan = player.FoundClan();
    player.Settle();
    const int64_t before = player.All<SP_Money>().Last().i64Money;
    player.Send(CP_STATION_DISTRIBUTION());
    const auto share = player.Await<SP_STATION_DISTRIBUTION>();
    ASSERT_TRUE(share && share->_i32Diamond > 0);
    EXPECT_EQ(player.All<SP_Money>().Last().i64Money, before + share->_i64Yepjeon);
    EXPECT_EQ(player.All<SP_Ruby>().Last().iRuby, AtFirst + share->_i32Diamond);

    Wanderer next(server, "test2");
    ASSERT_TRUE(next.Play("임꺽정"));
    CP_Munpa request;
    request.iType = 102; // joins
    request.uUnique = clan;
    next.Send(request);
    ASSERT_EQ(next.Await<SP_Munpa>()->iResult, SUCCESS);
    request.iType = 4; // is made the master
    // The clan gets a new master after the share was given out. He asks as somebody who hasn't had
    // it, but it counts for the clan, so he is refused.
    request.uUnique = next.Own.dwCharacterUnique;
    request.iVar1 = static_cast<int>(MunpaMemberClass::Master);
    player.Send(request);
    ASSERT_EQ(player.Await<SP_Munpa>()->iResult, SUCCESS);
    next.Send(CP_STATION_DISTRIBUTION());
    EXPECT_NE(next.Await<SP_STATION_DISTRIBUTION>()->_i32Result, SUCCESS) << "it was shared out before";
}

// A mission of the clan is paid, and from then on it is neither open nor can it be accepted.
// Renewing the list has to bring others.
TEST(GameServer, PaidMissionsOfAClanAreOver) {
    constexpr int Boars = 5002;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("홍길동") && player.FoundClan() != 0);
    CP_BANGPA_MISSION_REWARD claim;
    claim._i32RewardIndex = Boars;
    player.Send(claim);
    ASSERT_EQ(player.Await<SP_BANGPA_MISSION_REWARD>()->_i32Result, SUCCESS);
    player.Send(CP_BANGPA_MISSION_LIST());
    const auto list = player.Await<SP_MUNPA_MISSION_LIST>();
    ASSERT_TRUE(list);
    const MunpaMissionInfo& paid = list->_MunpaMissionList[1];
    EXPECT_EQ(paid._i32Index, Boars);
    EXPECT_TRUE(paid._bReward && !paid._bAccept);
    // Three missions a day count; after one is paid, two are left.
    EXPECT_EQ(list->_i32ClearCount, 2) << "it was one of today's three";

    player.Send(CP_MUNPA_QUEST_RESET());
    ASSERT_EQ(player.Await<SP_MUNPA_QUEST_RESET>()->_i32Result, SUCCESS);
    const auto renewed = player.Await<SP_MUNPA_MISSION_LIST>();
    ASSERT_TRUE(renewed);
    std::set<int> others;
    // Empty places and those that are done are passed over. What remains has to be exactly the new
    // ones, without the missions that were there before.
    for (const MunpaMissionInfo& mission : renewed->_MunpaMissionList)
        if (mission._i32Index != 0 && !mission._bClear) others.insert(mission._i32Index);
    EXPECT_EQ(others, (std::set{5004, 5005, 5006})) << "not the same again, nor done already";
}

// The world's timetable calls a monster at noon and announces it. The clock starts half a minute
// before, so nothing has been announced yet, and a minute later it has to have happened once.
TEST(GameServer, TheTimetableCallsOneMoreMonster) {
    // Whole days since the beginning of the count, plus three hours in UTC, which is twelve
    // o'clock in Korea.
    constexpr int Noon = 20'000 * 24 * 3600 + 3 * 3600; // in Korea
    constexpr int Outlaw = 2006;
    Server::StandIn server(Server::Options{.Date = Noon - 30});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("홍길동"));
    const auto called = [&] {
        player.Settle();
        return std::ranges::count(player.All<SP_Chat_System>(), Outlaw,
                                  [](const SP_Chat_System& news) { return int{news.uIndex}; });
    };
    EXPECT_EQ(called(), 0);
    server.Pass(60'000);
    EXPECT_EQ(called(), 1);
}

// Works on a clan directly, without a server or a player. A raid from a minute before the clan's
// day began is forgotten, and one from a minute after it stays.
TEST(GameServer, ClansCallBossesAnewEachDay) {
    Server::Clan clan;
    const uint32_t midnight = Server::Days::StartForClans(5);
    clan.Raids = {{{1, 1}, midnight - 60}, {{1, 2}, midnight + 60}};
    clan.BeginDay(5);
    EXPECT_EQ(clan.Raids.size(), 1u);
    EXPECT_TRUE(clan.Raids.contains({1, 2}));
}

// Armories of a clan are opened in their order and grow by the things that members give. The two
// swords are ordered before, as they are what is given.
TEST(GameServer, RaisesArmoriesOfClans) {
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("홍길동"));
    constexpr int Item = 1, Money = 10, Sword = 1013;
    for (const auto& [type, index] : {std::pair{Money, 200'000}, {Item, Sword}, {Item, Sword}}) {
        CP_GM_Msg gift;
        gift.iType = type;
        gift.iIndex = index;
        player.Send(gift);
        ASSERT_EQ(player.Await<SP_GM_Msg>()->iFailType, 0);
    }
    CP_Munpa_Make clan;
    clan.strName = "달빛문";
    player.Send(clan);
    ASSERT_EQ(player.Await<SP_Munpa_Make>()->iResult, 0);

    const auto open = [&](uint32_t armory) {
        CP_GUILD_ARMORY request;
        request._ui32Type = 1;
        request._ui32ArmoryIndex = armory;
        player.Send(request);
        return uint32_t{player.Await<SP_GUILD_ARMORY>()->_ui32Result};
    };
    // The second armory is refused before the first is open, and so is one that doesn't exist. The
    // first can be opened once.
    EXPECT_NE(open(1), 0u); // the first one comes first
    EXPECT_NE(open(77), 0u);
    EXPECT_EQ(open(0), 0u);
    EXPECT_NE(open(0), 0u);

    player.Settle();
    std::vector<uint64_t> swords;
    // The swords are found by their kind in the news, since both have to be known by their unique
    // numbers. There have to be two different ones for the checks below.
    for (const SP_Item& news : player.All<SP_Item>())
        if (news.item.iIndex == Sword) swords.push_back(news.item.i64unique);
    ASSERT_EQ(swords.size(), 2u);
    const auto give = [&](std::initializer_list<uint64_t> gifts) {
        CP_GUILD_ARMORY_REGIST request;
        std::ranges::copy(gifts, request._ui64RegistList.begin());
        player.Send(request);
        return uint32_t{player.Await<SP_GUILD_ARMORY_REGIST>()->_ui32AddPoint};
    };
    // The same number twice in one request gives no points and mustn't take the sword, because
    // both swords give their 90 points together right after that.
    EXPECT_EQ(give({swords[0], swords[0]}), 0u); // one thing can't be given twice
    EXPECT_EQ(give({swords[0], swords[1]}), 90u);
    EXPECT_EQ(give({swords[0]}), 0u);
    player.Send(CP_GUILD_ARMORY());
    const stGuildArmory armory = player.Await<SP_GUILD_ARMORY>()->_stAmoryList[0];
    EXPECT_EQ(armory._i32Level, 2);
    EXPECT_EQ(armory._ui32Point, 90u);
}

// A drawn guardian can be exchanged for money before it is kept. The draw has to leave out the one
// that is there, which would otherwise come again now and then.
TEST(GameServer, WhoPaysForAnotherGuardianGetsAnother) {
    constexpr int Guardians = 2, Change = 1;
    Server::StandIn server;
    Wanderer player(server);
    ASSERT_TRUE(player.Play("홍길동"));
    CP_REDRAWLIST list;
    list.iType = Guardians;
    const auto waiting = [&] {
        player.Send(list);
        return *player.Await<SP_REDRAWLIST>();
    };
    const SP_REDRAWLIST all = waiting();
    // The list can be asked for from a later place. The total stays the same, and its first entry
    // is then the second one of the whole list.
    list.iStartIndex = 1;
    const SP_REDRAWLIST rest = waiting();
    EXPECT_EQ(int(rest.iCount), int(all.iCount));
    EXPECT_EQ(int(rest.stRedrawList[0].iIndex), int(all.stRedrawList[1].iIndex)) << "a later page";
    CP_REDRAW request;
    request.iActionType = Change;
    request.iType = Guardians;
    request.iRedrawUnique = all.stRedrawList[0].iIndex;
    // Five times in a row, each compared with the result before. A single draw could differ by
    // chance, even if the present one weren't left out.
    for (int times = 0, now = all.stRedrawList[0].iItemIndex; times < 5; times++) {
        player.Send(request);
        const auto answer = player.Await<SP_REDRAW>();
        ASSERT_EQ(int(answer->iResult), SUCCESS);
        EXPECT_NE(int(answer->iItemIndex), now);
        now = answer->iItemIndex;
    }
}

// Those who stand by see it happen; who comes later finds it so.
TEST(GameServer, OthersSeeMountsFormsAndGuardians) {
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer rider(server, "test1"), witness(server, "test2"), late(server, "test3");
    ASSERT_TRUE(rider.Play("홍길동") && witness.Play("임꺽정"));
    CP_MAPAE place;
    place.i32MapaeIndex = 22;
    rider.Send(place);
    CP_Ride ride;
    ride.iType = 1;
    CP_SinSu_Summon form;
    form.iType = 3;
    form.iSinsuIndex = 101;
    CP_SINSUSELECT guardian;
    guardian.i32SinsuIndex = 102;
    // Three requests in a row without reading answers. The witness gets their effects in the same
    // order, which the three Awaits below rely on.
    rider.Send(ride);
    rider.Send(form);
    rider.Send(guardian);
    const auto rides = witness.Await<SP_Ride>();
    ASSERT_TRUE(rides && rides->iIndex == 1);
    EXPECT_EQ(rides->iSkinIndex, 22);
    EXPECT_EQ(witness.Await<SP_SinSu_Appear>()->iSinSuID, 101);
    EXPECT_EQ(witness.Await<SP_SinSu_Appear_New>()->iRealIndex, 102);
    // The speed is told a moment later, with the next turn of the server.
    server.Pass(1100);
    witness.Settle();
    const SP_MoveSpeed speed = witness.All<SP_MoveSpeed>().Last();
    EXPECT_EQ(speed.uFieldUnique, rider.Own.dwFieldUnique);
    EXPECT_GT(speed.iDetail, 100) << "what the tablet promises";
    CP_MAPAE look;
    look.i32RequestType = 4;
    look.i32MapaeIndex = 21;
    rider.Send(look);
    // The other look is chosen while he rides, so the witness has to be told of the ride again
    // with the new skin.
    const auto changed = witness.Await<SP_Ride>();
    ASSERT_TRUE(changed);
    EXPECT_EQ(int(changed->iSkinIndex), 21) << "while it rides";

    ASSERT_TRUE(late.Play("장길산"));
    auto seen = late.Await<SP_Appear>();
    while (seen && seen->dwFieldUnique != rides->uFieldUnique) seen = late.Await<SP_Appear>();
    ASSERT_TRUE(seen);
    EXPECT_NE(seen->_PC_Info._iDetail5, 0);
    // The skin is in the lower half and the form in the upper one: 21 + 101 * 65536 = 6619157.
    // These are the states of now and not those from the beginning of the ride.
    EXPECT_EQ(seen->_PC_Info.dwDetail3, static_cast<uint32_t>(changed->iSkinIndex | 101 << 16));
    EXPECT_EQ(seen->_PC_Info._iDetail6 & 0xFFFF, 102u);

    constexpr int Warp = 2, Cave = 301;
    CP_GM_Msg order;
    order.iType = Warp;
    order.iIndex = Cave;
    order.iCnt = 97;
    order.iCnt2 = 40;
    rider.Send(order);
    ASSERT_TRUE(rider.EnterMap());
    // The same request that has worked in the village is refused in the cave.
    rider.Send(ride);
    rider.Settle();
    EXPECT_EQ(rider.All<SP_MyRide>().Last().iResult, ENUM_ALL_ERROR_WORLD_MAP);
}

// A seller puts things up, is refused for several reasons, and then has one sale that finds a
// buyer and one that doesn't. Both are ended in their own way, and his list is empty.
TEST(GameServer, SellsWhatPlayersPutUp) {
    Server::StandIn server;
    Wanderer seller(server, "test1"), other(server, "test2");
    ASSERT_TRUE(seller.Play("홍길동") && other.Play("임꺽정"));
    const auto ask = [](Wanderer& player, int type, uint32_t sale) {
        CP_Trade_Process request;
        request.m_iType = type;
        request.m_ProductID = sale;
        player.Send(request);
        return player.Await<SP_Trade_Process>()->m_iResult;
    };
    // Type 10 asks for the own sales. The order is that in which they were put up, so the first is
    // the cheap one.
    const auto own = [](Wanderer& player) {
        CP_Trade_Process request;
        request.m_iType = 10;
        player.Send(request);
        return player.Await<SP_Trade_My_ProductList>()->m_MyItemList;
    };
    constexpr int TakeBack = 1, Buy = 2, Collect = 3, Potion = 2001;
    CP_Trade_Process putUp;
    for (const ItemInfo_New& item : seller.Own.ItemLiveData)
        if (item.iIndex == Potion) putUp.u64ItemUnique = item.i64unique;
    const auto tryToPutUp = [&](int count, uint32_t price) {
        putUp.m_itemCount = count;
        putUp.m_Price = price;
        seller.Send(putUp);
        return seller.Await<SP_Trade_Process>()->m_iResult;
    };
    // A price below the lowest one, and more potions than he has. The next two cases set one field
    // each and reset it, so the sale that works differs from them in just that.
    EXPECT_NE(tryToPutUp(5, 9), SUCCESS);
    EXPECT_NE(tryToPutUp(1000, 100), SUCCESS);
    putUp._i32TradeType = 1;
    EXPECT_EQ(tryToPutUp(1, 100), ENUM_ALL_ERROR_TRADE_REG_WORLD_RANK) << "only good things are sold to somebody";
    putUp._i32TradeType = 0;
    putUp.m_bySort = 1;
    EXPECT_EQ(tryToPutUp(1, 100), ENUM_ALL_ERROR_TRADE_REG_NOT_COST) << "the older window asks for a fee";
    putUp.m_bySort = 0;
    ASSERT_EQ(tryToPutUp(5, 100), SUCCESS);
    ASSERT_EQ(tryToPutUp(2, 9000), SUCCESS); // too much for anybody
    const auto sales = own(seller);
    EXPECT_EQ(sales[0].m_ItemInfo._ui32Count, 5u);
    const uint32_t cheap = sales[0].m_ProductID, dear = sales[1].m_ProductID;
    // Before it is sold, the owner can't buy it, a stranger can't take it back, and there are no
    // proceeds to collect.
    EXPECT_EQ(ask(seller, Buy, cheap), ENUM_ALL_ERROR_TRADE_BUY_MINE);
    EXPECT_NE(ask(other, TakeBack, cheap), SUCCESS);
    EXPECT_NE(ask(seller, Collect, cheap), SUCCESS);
    server.Pass(11'000);
    constexpr int Sold = 4;
    EXPECT_EQ(seller.Await<SP_Trade_Process>()->m_iType, Sold);
    // Five of the 100 are kept as a fee.
    EXPECT_EQ(own(seller)[0].m_ReceiveDia, 95u);
    // Once it is sold, the thing belongs to the buyer. The seller can only collect, while the one
    // that nobody wanted can still be taken back.
    EXPECT_NE(ask(seller, TakeBack, cheap), SUCCESS);
    EXPECT_EQ(ask(seller, Collect, cheap), SUCCESS);
    EXPECT_EQ(ask(seller, TakeBack, dear), SUCCESS);
    EXPECT_EQ(own(seller)[0].m_ProductID, 0u);
}

// Makes tea from berries, of which twenty are allowed a day. Each attempt may fail, succeed or
// come out very well, but all four have to be accounted for.
TEST(GameServer, MakesThingsByTheRecipes) {
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("대장장이"));
    constexpr int Tea = 63, Berries = 3023;
    CP_Make_Item request;
    request.iIndex = Tea;
    request.iCount = 4;
    request._i32MaterialIndex[0] = Berries;
    const auto make = [&] {
        player.Send(request);
        return *player.Await<SP_Make_Item>();
    };
    EXPECT_NE(make().iResult, SUCCESS); // of nothing
    CP_GM_Msg gift;
    gift.iType = 1;
    gift.iIndex = Berries;
    gift.iCnt = 100;
    player.Send(gift);
    const SP_Make_Item made = make();
    EXPECT_EQ(made.iResult, SUCCESS);
    EXPECT_EQ(made._i32SuccessCount + made._i32FailCount + made._i32PerpectCount, 4);
    EXPECT_EQ(player.Await<SP_MAKE_ITEM_COUNT_REFRESH>()->stMakeItemCountList[Tea].ui16Count, 4);
    // Four were made, and 4 + 17 = 21 is one too many. The berries would be enough or not, but the
    // request is refused for the whole number and makes nothing.
    request.iCount = 17; // more than are left of twenty
    EXPECT_NE(make().iResult, SUCCESS);
}

// The words for after a fight are stored without an answer. The book is asked for right behind
// them, and as requests are dealt with in order, it has to have them already.
TEST(GameServer, KeepsWhatIsSaidAfterAFight) {
    Server::StandIn server;
    Wanderer player(server);
    ASSERT_TRUE(player.Play("전우치"));
    CP_KillingBook_Msg texts;
    texts.m_dwMsgOnOff = 1;
    texts.strWinMsg = "또 봅시다";
    player.Send(texts);
    player.Send(CP_KillingBook_List());
    const auto book = player.Await<SP_KillingBook_List>();
    ASSERT_TRUE(book);
    EXPECT_EQ(book->m_dwMsgOnOff, 1u);
    EXPECT_EQ(std::string(book->strWinMsg), "또 봅시다");
}

// A request without an answer would keep the player from everything else. Empty ones are refused at most.
TEST(GameServer, AnswersWhateverItsClientWaitsFor) {
    // These belong to the way in and out.
    const std::set<uint16_t> otherwise{PROTOCOL::CM_CONNECTED,         PROTOCOL::CM_CHARSELECT,
                                       PROTOCOL::CM_CHARCREATE,        PROTOCOL::CM_RETURN_CHARSELECT,
                                       PROTOCOL::CM_LOGIN_READY_QUEUE, PROTOCOL::CM_CHARACTER_MAKEABLE,
                                       PROTOCOL::CM_GET_SERVERLIST};
    Server::StandIn server;
    Wanderer player(server);
    ASSERT_TRUE(player.Play("전우치"));
    // How many orders to load a map were already confirmed. Play has confirmed those before this
    // point.
    int maps = player.All<SP_MapLoad>().Count();
    for (const RequestAnswers& row : PROTOCOL::Answers) {
        if (otherwise.contains(row.Request)) continue;
        SCOPED_TRACE(NameOfProtocol(row.Request));
        player.Settle();
        // Some of these requests lead to another map. Each new order is confirmed before the next
        // request, or the player would stay on his way and be refused for that.
        for (const int now = player.All<SP_MapLoad>().Count(); maps < now; maps++) player.Send(CP_MapLoad_End());
        // Made of 32 bit words, so that the record lies at a proper address. All are 0, and the
        // number of the request is the only thing that is filled in.
        std::vector<uint32_t> bytes(static_cast<size_t>(PacketInfo().GetSize(row.Request)) / 4);
        ASSERT_FALSE(bytes.empty());
        auto& request = reinterpret_cast<SIOCPPacket&>(bytes[0]);
        request.m_Header.wID[0] = row.Request;
        player.Send(request, bytes.size() * 4);
        const std::string* answer = player.Next();
        // Reads on until one of the answers that the client accepts for this request, or a general
        // error message, has come. If the messages end before that, answer is null and the request
        // has been left unanswered.
        while (answer && !row.Has(BareClient::IdOf(*answer)) && BareClient::IdOf(*answer) != PROTOCOL::SM_ERROR_MSG)
            answer = player.Next();
        EXPECT_TRUE(answer);
    }
}
