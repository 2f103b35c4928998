#include "Wanderer.h"

#include "protocol/EnumNames.h"
#include "protocol/Limits.h"
#include "protocol/PackedDetails.h"
#include "protocol/enums/GrowthActions.h"
#include "protocol/enums/PartyActions.h"
#include "protocol/enums/PeopleActions.h"
#include "server/ForTrying.h"
#include "server/Hero.h"

#include <gtest/gtest.h>

Wanderer::Wanderer(Server::StandIn& server, std::string account)
    : BareClient(server.GamePort()), server(server), account(std::move(account)) {}
// Each test with a Wanderer thereby also checks that no step of the server has failed. The last
// line of the log is read only if the check fails, and then there is at least one.
Wanderer::~Wanderer() {
    EXPECT_FALSE(server.HasLogged(FailedStep)) << server.Log().back();
}

// --- The way in

bool Wanderer::Play(const std::string& name, PCJob job) {
    // Each step needs the one before it, and the first that fails ends the chain.
    return SignIn() && ChooseServer() && Enter(Create(name, job).iCharUnique);
}
bool Wanderer::ComeBack() {
    return SignIn() && EnterAgain();
}
// Signing in takes two tokens. The one for the account goes out with the login, and the server
// returns another, which is kept in CharToken and shown again by SignOn.
bool Wanderer::SignIn() {
    if (!Await<SP_Connected>()) return false;
    CP_Login login;
    login.token = server.TokenFor(account);
    Send(login);
    const auto answer = Await<SP_Login>();
    // The second token is awaited only after a login that was accepted, so a refusal returns at
    // once.
    const auto token = answer && answer->byResult == LoginAnswer::Accepted ? Await<SP_JWT>() : std::nullopt;
    if (!token) return false;
    CharToken = token->szJWT;
    return SignOn(false);
}
// Goes on with a token that was handed out earlier, so there is no login, and SignOn tells the
// server that it is taken up.
bool Wanderer::TakeUp(const std::string& token) {
    CharToken = token;
    return Await<SP_Connected>() && SignOn(true);
}
bool Wanderer::SignOn(bool isTakenUp) {
    CP_CharToken request;
    request.iType = isTakenUp;
    request.token = CharToken;
    Send(request);
    const auto answer = Await<SP_CharToken>();
    return answer && answer->iResult == TokenAnswer::Accepted;
}
std::optional<SP_CharINFO> Wanderer::ChooseServer() {
    CP_ChannelSelect choice;
    choice.channelSelect = FirstServer;
    Send(choice);
    const auto answer = Await<SP_ChannelSelect>();
    return answer && answer->iResult == ServerAnswer::Chosen ? Await<SP_CharINFO>() : std::nullopt;
}
SP_CharCreate Wanderer::Create(const std::string& name, PCJob job) {
    CP_CharCreate request;
    request.Job = ToInt(job);
    request.Name = name;
    Send(request);
    // Without an answer the caller gets an empty one, so he can read its fields without checking
    // first.
    return Await<SP_CharCreate>().value_or(SP_CharCreate());
}
bool Wanderer::Enter(uint32_t hero) {
    CP_CharSelect choice;
    choice.dwSelectUnique = hero;
    Send(choice);
    const auto own = Await<SP_MyCharacterInfo_New>();
    // Own is what the server told at this moment. Later news doesn't change it, which is why
    // methods such as KnownCoins look for newer packets first.
    if (own) Own = *own;
    return own && EnterMap();
}
bool Wanderer::SignOut() {
    Send(CP_RETURN_CHARSELECT());
    return Await<SP_RETURN_CHARSELECT>().has_value();
}
bool Wanderer::EnterAgain() {
    const auto listed = ChooseServer();
    return listed && Enter(listed->charInfo.charunique);
}
// Signs out and chooses the server again, because characters are deleted from the list and not
// from within the game. It then lets the time pass in which the deletion could be taken back, so
// the character is really gone when this returns.
bool Wanderer::Delete() {
    constexpr int ThinksItOverMs = 61'000; // for so long the character can be brought back
    if (!SignOut() || !ChooseServer()) return false;
    CP_CharCreate deletion;
    deletion.iType = CharacterAction::Delete;
    deletion.iDelUnique = Own.dwCharacterUnique;
    Send(deletion);
    const auto answer = Await<SP_CharCreate>();
    server.Pass(ThinksItOverMs);
    return answer && answer->iResult == CreationAnswer::Made;
}
int Wanderer::TakeName(const std::string& name) {
    constexpr int NameTicket = 3574;
    CP_ChangeName request;
    // The name is changed by using up a ticket, so he gets one first and sends its unique number
    // along.
    request.i64ItemUnique = Give(NameTicket);
    request.m_strChangeName = name;
    request.iResult = Renaming::Confirm;
    Send(request);
    const auto answer = Await<SP_ChangeName>();
    return answer ? int{answer->iResult} : -1;
}

// --- Places

bool Wanderer::EnterMap() {
    const auto order = Await<SP_MapLoad>();
    if (!order) return false;
    Map = order->mapIndex;
    Send(CP_MapLoad_End());
    const auto own = Await<SP_MyAppear>();
    if (own) At = Spot::Of(own->_position);
    return own.has_value();
}
bool Wanderer::WarpTo(int warp) {
    CP_Warp request;
    request.iWarpIndex = warp;
    Send(request);
    const auto answer = Await<SP_Warp>();
    return answer && answer->iResult == SUCCESS && EnterMap();
}
bool Wanderer::GoTo(int map, Spot to) {
    Order(Warp, map, to.X, to.Y);
    return EnterMap();
}
int Wanderer::StepTo(Spot to) {
    CP_Move request;
    request._position = request._TargetPoition = to.Packed();
    Send(request);
    const auto answer =
        AwaitWhere<SP_Move>([this](const SP_Move& news) { return news.dwFieldUnique == Own.dwFieldUnique; });
    if (!answer) return -1;
    // Taken from the answer even if the step was refused, so At stays where the server sees him.
    At = Spot::Of(answer->_poition);
    return answer->_result;
}
// The direction from one place to another: -1, 0 or 1 in X and in Y.
static Spot WayTo(Spot from, Spot to) {
    const Spot next = from.StepCloserTo(to);
    return {next.X - from.X, next.Y - from.Y};
}
bool Wanderer::StepTowards(Spot to) {
    // Worked out before the step, since StepTo changes At.
    const Spot way = WayTo(At, to);
    const int result = StepTo(At.StepCloserTo(to));
    if (result == SUCCESS) return true;
    if (result == ENUM_ALL_ERROR_MOVE_TILE_MOVE_DEBUFF) { // he is stunned or the like, which passes
        server.Pass(BlowMs);
        // Counts as success although he hasn't moved, so that WalkNear tries again and doesn't go
        // around an obstacle that isn't there.
        return true;
    }
    const bool isSlanting = way.X != 0 && way.Y != 0; // then a straight step in one of the two directions may work
    // From 10, 10 towards 13, 12 the way is 1, 1. If that step is refused, he tries 11, 10 and
    // then 10, 11.
    return isSlanting && (StepTo({At.X + way.X, At.Y}) == SUCCESS || StepTo({At.X, At.Y + way.Y}) == SUCCESS);
}
bool Wanderer::WalkNear(uint32_t id) {
    int side = 1;
    for (int steps = 0; steps < 200; steps++) {
        // Asked again before each step, because monsters move while he walks.
        const Spot goal = KnownSpotOf(id);
        if (goal.StepsTo(At) <= 1) return true;
        if (StepTowards(goal)) continue;
        // Something stands in the way. He goes around it, on the other side each time.
        const Spot way = WayTo(At, goal);
        // Steps at a right angle to the way: if the way is 1, 0, he goes to Y + 1, and the next
        // time to Y - 1. The detours grow with the steps already tried, from one step aside during
        // the first ten to two during the next ten, and so on, to get around wider obstacles.
        for (int aside = 0; aside <= steps / 10; aside++) StepTo({At.X - side * way.Y, At.Y + side * way.X});
        side = -side;
    }
    return false;
}
bool Wanderer::EnterDungeon(int dungeon, int floor) {
    CP_Dungeon_Start request;
    request.iDungeonID = dungeon;
    request.iDungeonFloor = floor;
    Send(request);
    return EnterMap();
}
bool Wanderer::LeaveDungeon() {
    Send(CP_Dungeon_Out());
    return EnterMap();
}
bool Wanderer::EnterRaid(int raid, int step) {
    CP_ENTER_BOSS_RAID request;
    request.i32BossIndex = raid;
    request.i32Floor = step;
    Send(request);
    return EnterMap();
}

// --- What he has been told

void Wanderer::Settle() {
    Send(CP_Ping());
    Await<SP_Ping>();
}
void Wanderer::CatchUp() {
    Send(CP_Ping());
    ReceiveUntil(SP_Ping::ProtocolId);
}
bool Wanderer::AwaitThat(const std::function<bool()>& isTrue, int longestMs) {
    // Looks once before any time passes and once more at the end. With longestMs of three moments
    // it checks four times and passes three moments.
    for (int passed = 0;; passed += MomentMs) {
        Settle();
        if (isTrue()) return true;
        if (passed >= longestMs) return false;
        server.Pass(MomentMs);
    }
}
int64_t Wanderer::KnownCoins() {
    CatchUp();
    const auto told = All<SP_Money>();
    // As long as no news of money has come, he has what he entered with.
    return told.Empty() ? Own.money : told.Last().i64Money;
}
int Wanderer::KnownLife() {
    CatchUp();
    // Needs some news of his life to have come already, as there is nothing to fall back on.
    return All<SP_UpdateMyHP_MP_PC>().Last().iCurHP;
}
uint32_t Wanderer::Nearest(int kind) {
    Settle();
    uint32_t nearest = 0;
    for (const auto& appear : All<SP_NPCAppear>()) {
        const uint32_t id = appear.dwFieldUnique;
        // Packets of those who appeared are kept after they die or leave, so the dead, the lost
        // and those out of sight are sorted out here. Of two that are equally near, the first to
        // appear is taken. The result is 0 if nobody is left.
        if (appear._NpcIndex == kind && !HasDied(id) && !Lost.contains(id) && At.Sees(SpotOf(id)) &&
            (nearest == 0 || SpotOf(id).StepsTo(At) < SpotOf(nearest).StepsTo(At)))
            nearest = id;
    }
    return nearest;
}
Spot Wanderer::KnownSpotOf(uint32_t id) {
    CatchUp();
    return SpotOf(id);
}
// The last known move counts, or the place of appearing if it has never moved. For an id that
// never appeared this is a default Spot, so callers should have the id from news.
Spot Wanderer::SpotOf(uint32_t id) {
    Spot at;
    for (const auto& appear : All<SP_NPCAppear>())
        if (appear.dwFieldUnique == id) at = Spot::Of(appear._position);
    for (const auto& move : All<SP_NPCMove>())
        if (move.dwFieldUnique == id) at = Spot::Of(move._position);
    return at;
}
bool Wanderer::IsKnownDead(uint32_t id) {
    CatchUp();
    return HasDied(id);
}
bool Wanderer::HasDied(uint32_t id) {
    for (const auto& death : All<SP_Die>())
        if (death.dwFieldUnique_die == id) return true;
    return false;
}
List<PartyMemberInfo> Wanderer::Companions() {
    Settle();
    return KnownCompanions();
}
List<PartyMemberInfo> Wanderer::KnownCompanions() {
    CatchUp();
    const auto lists = All<SP_Party_MemberInfo>();
    List<PartyMemberInfo> all;
    for (int i = 1; !lists.Empty() && i < Limits::PartyMembers; i++) // the first member is the player himself
        if (lists.Last().PartyMemberInfo[i].charunique != 0) all.Add(lists.Last().PartyMemberInfo[i]);
    // The list tells the members' life as it was when the list was sent. News of single members
    // replaces it, and the latest wins.
    for (PartyMemberInfo& each : all)
        for (const SP_Party_Info& news : All<SP_Party_Info>())
            if (news.dwMemberUnique == each.charunique) each.fHp = news.iValue;
    return all;
}

// --- Things

uint64_t Wanderer::HeldFromStart(int item) const {
    // Searches what he had on entering, so things that he was given later aren't found. The same
    // goes for Use with just an item.
    for (const ItemInfo_New& held : Own.ItemLiveData)
        if (held.iIndex == item) return held.i64unique;
    return 0;
}
uint64_t Wanderer::Give(int item, int count) {
    Order(Item, item, count);
    const auto given = AwaitWhere<SP_Item>([item](const SP_Item& news) { return news.item.iIndex == item; });
    return given ? given->item.i64unique : 0;
}
int Wanderer::Use(int item, uint64_t unique, int place) {
    CP_ItemUse request;
    request.ItemIndex = item;
    request.u64ItemUnique = unique;
    request.ItemCount = 1;
    // The packet carries the place in the field called padding.
    request.padding = place;
    Send(request);
    const auto answer = Await<SP_ItemUse>();
    return answer ? int{answer->iResult} : -1;
}
int Wanderer::Use(int item) {
    const uint64_t held = HeldFromStart(item);
    return held != 0 ? Use(item, held) : -1;
}
bool Wanderer::DrinksOften() {
    // Five potions with ten seconds after each, so 50 seconds of the game pass.
    constexpr int Often = 5, PauseMs = 10'000;
    for (int times = 0; times < Often; ++times) {
        if (Use(Potion) != SUCCESS) return false;
        server.Pass(PauseMs);
    }
    return true;
}
uint64_t Wanderer::Got(int item) {
    Settle();
    uint64_t last = 0;
    // Goes on to the end, so that the latest one counts if he got several.
    for (const SP_Item& news : All<SP_Item>())
        if (news.item.iIndex == item) last = news.item.i64unique;
    return last;
}
bool Wanderer::PutOn(uint64_t unique) {
    CP_Equip request;
    request.u64ItemUnique = unique;
    Send(request);
    // The answer itself is taken as success. When nothing is put on and no such packet comes, this
    // is false.
    return Await<SP_myEquip>().has_value();
}
bool Wanderer::TakeOff(uint64_t unique) {
    CP_Dequip request;
    request.u64ItemUnique = unique;
    Send(request);
    return Await<SP_myDequip>().has_value();
}
void Wanderer::ThrowAway(uint64_t unique, int count) {
    CP_Item_Del request;
    request.u64ItemUnique = unique;
    request.i32Item_Count = count;
    Send(request);
}
void Wanderer::FillBag() {
    // Each order puts one sword into the bag, until the server answers with something other than
    // Done. One answer is read for each order, so none may be left over from earlier orders.
    do Order(Item, Sword);
    while (Await<SP_GM_Msg>()->iFailType == SP_GM_Msg::Done);
}
void Wanderer::ChangeLock(uint64_t unique) {
    CP_Item_Lock request;
    request.u64ItemUnique = unique;
    Send(request);
}
void Wanderer::PickUp(uint32_t loot) {
    CP_FieldItem_Pickup request;
    request.uFieldUnique = loot;
    Send(request);
}
int Wanderer::Buy(int goods) {
    CP_BuyCashShop request;
    request.iCSIDX = goods;
    request.iBuyCnt = 1;
    Send(request);
    const auto answer = Await<SP_BuyCashShop>();
    return answer ? int{answer->iResult} : -1;
}
int Wanderer::Sell(uint64_t unique, int count, uint32_t price) {
    CP_Trade_Process request;
    request.u64ItemUnique = unique;
    request.m_itemCount = count;
    request.m_Price = price;
    Send(request);
    const auto answer = Await<SP_Trade_Process>();
    return answer ? int{answer->m_iResult} : -1;
}
bool Wanderer::EnterAllInBook() {
    CP_DogamRegist request;
    request.iType = BookEntry::All;
    Send(request);
    return Await<SP_DOGAM_REGIST_BULK>().has_value();
}
bool Wanderer::RaiseSoulFire() {
    constexpr int Seeds = 20; // a try takes one
    Give(SoulFireSeed, Seeds);
    CP_SOULFIRE_ENFORCE raise;
    raise._i32SoulFireNumber = 1;
    // A try can fail, so he goes on until one succeeds or all seeds are used.
    for (int tries = 0; tries < Seeds; ++tries) {
        Send(raise);
        if (Await<SP_SOULFIRE_ENFORCE>()->_i32Result == SUCCESS) return true;
    }
    return false;
}
int Wanderer::TakeMail(uint32_t mail) {
    return AskForMail(MailTaking::One, mail);
}
int Wanderer::TakeAllMail() {
    return AskForMail(MailTaking::All, 0);
}
int Wanderer::AskForMail(int which, uint32_t mail) {
    CP_Mail request;
    request.m_iType = which;
    request.m_NoteUnique = mail;
    Send(request);
    const auto answer = Await<SP_Mail>();
    return answer ? int{answer->m_iResult} : -1;
}

// --- Fights

void Wanderer::Strike(uint32_t id) {
    CP_Attack request;
    request.dwFieldUnique = id;
    Send(request);
}
void Wanderer::Cast(int skill, uint32_t target) {
    CP_Skill request;
    request.iSkillIndex = static_cast<uint32_t>(skill);
    request.dwFieldUnique = target;
    Send(request);
}
SP_Skill_Upgrade Wanderer::RaiseSkill(int skill, int level) {
    CP_Skill_Upgrade2 request;
    request.iSkillID = skill;
    request.iUpgradeSkillLevel = level;
    Send(request);
    return Await<SP_Skill_Upgrade>().value_or(SP_Skill_Upgrade{.iResult = -1});
}
SP_CharStatUp Wanderer::SpendOnStrength(int points) {
    CP_CharStatUp request; // has the whole of each stat
    // With 5 points, strength is sent as BaseStat + 5 and the other stats as BaseStat. This fits
    // only a character who hasn't spent any points yet.
    request._iSTR = request._iDEX = request._iINT = request._iCON = request._iWIS = request._iCHA =
        Server::Hero::BaseStat;
    request._iSTR += points;
    request._iAddStat = points;
    Send(request);
    return Await<SP_CharStatUp>().value_or(SP_CharStatUp{.iResult = -1});
}
bool Wanderer::StrikesUntil(uint32_t id, const std::function<bool()>& isEnough, int most, int pauseMs) {
    // The order of these checks matters: he doesn't walk to somebody when it is already enough,
    // and an id of 0 gets no blow. Being unable to come near ends the fight too.
    for (int blows = 0; blows < most && id != 0 && !isEnough() && WalkNear(id); blows++) {
        Strike(id);
        server.Pass(pauseMs);
        // Brings in the news of the blow before isEnough looks at it.
        Settle();
    }
    return isEnough();
}
bool Wanderer::Fells(uint32_t id) {
    return StrikesUntil(id, [&] { return IsKnownDead(id); });
}
void Wanderer::StandUp() {
    CP_Resurrection request;
    request.iType = CP_Resurrection::OnTheSpot;
    Send(request);
}
// Unlike StandUp, this takes him to another place, so he has to enter a map again.
bool Wanderer::RiseInVillage() {
    Send(CP_Resurrection());
    return EnterMap();
}
bool Wanderer::Hunt(int kind) {
    return Hunt(kind, [this] { return WarpTo(FieldWarp); });
}
// Looks for the nearest of the kind and fights it, up to 20 times. After each failure he rests,
// goes back by `back`, and walks a bit farther along X than the last time, so that he comes to see
// others. It gives up early if `back` fails.
bool Wanderer::Hunt(int kind, const std::function<bool()>& back) {
    for (int tries = 0; tries < 20; tries++) {
        const uint32_t id = Nearest(kind);
        constexpr int Patience = 60; // blows
        const auto isDead = [&] { return IsKnownDead(id); };
        if (id != 0 && StrikesUntil(id, isDead, Patience)) return true;
        if (id != 0)
            Lost.insert(id); // it may have gone long ago
        else
            Lost.clear(); // the lost ones may stand elsewhere by now, so he tries them again
        server.Pass(RestMs);
        if (!back()) return false;
        // None after the first try, 3 steps after the second, 15 after the sixth.
        for (int steps = 0; steps < 3 * tries; steps++) StepTo({At.X + 1, At.Y}); // a little further each time
    }
    return false;
}
bool Wanderer::HuntHere(int kind) {
    // Nothing brings him back here, so the walks between tries add up: after four failures he has
    // tried 0 + 3 + 6 + 9 = 18 steps.
    return Hunt(kind, [] { return true; });
}
void Wanderer::WantToFight(bool wants) {
    CP_PK_MODE mode;
    mode.i32Mode = wants;
    Send(mode);
}
bool Wanderer::StrikesIfAllowed(const Wanderer& other) {
    constexpr int PauseMs = 1000; // after his last blow
    server.Pass(PauseMs);
    Strike(other.Own.dwFieldUnique);
    // Only the refusal of the target counts as not allowed. A blow that fails for another reason
    // still returns true.
    return Await<SP_Attack>()->_result != ENUM_ALL_ERROR_ATTACK_NOT_TARGET;
}
bool Wanderer::Defeats(Wanderer& other) {
    const auto hasFallen = [&] {
        // The fallen one is told of his death himself, so his news is looked through and not that
        // of the striker.
        other.Settle();
        return !other.All<SP_DeadInfos>().Empty();
    };
    for (int blows = 0; blows < 200 && !hasFallen(); ++blows)
        if (!StrikesIfAllowed(other)) return false;
    return hasFallen();
}

// --- Talk

void Wanderer::Say(enum_ChatType channel, const std::string& text) {
    CP_Chat line;
    line.iType = ToInt(channel);
    line.Msg = text;
    Send(line);
    Settle();
}
int Wanderer::WhispersTo(const char* name) {
    CP_Chat_Whisper search;
    search.name = name;
    Send(search);
    return Await<SP_Chat_Whisper>()->iResult;
}
std::string Wanderer::Heard() {
    Settle();
    std::string lines;
    for (const auto& line : All<SP_Chat>()) {
        if (line.Name.Text().empty()) continue; // news of bosses
        const auto channel = static_cast<enum_ChatType>(ChatDetail::Channel.In(line.uDetail));
        // A block comes before the direction, so a blocked whisper reads "kept from" even if it
        // was received.
        const bool isBlocked = (line.uDetail & (ChatDetail::BlockedByMe | ChatDetail::BlocksMe)) != 0;
        const bool isReceived = (line.uDetail & ChatDetail::Received) != 0;
        const char* way = isBlocked ? " kept from" : isReceived ? " from" : " to";
        lines += fmt::format("{}{} {}: {}|", EnumName(channel), channel == enum_ChatType::Whisper ? way : "",
                             line.Name.Text(), line.Msg.Text());
    }
    return lines;
}
int Wanderer::ChangeBlock(int action, const std::string& name) {
    CP_UserBlock request;
    request.m_iType = action;
    request.m_wszName = name;
    Send(request);
    const auto answer = Await<SP_UserBlock>();
    return answer ? int{answer->m_iResult} : -1;
}

// --- Parties

int Wanderer::AskParty(const CP_Party& request) {
    Send(request);
    const auto answer = Await<SP_Party>();
    // A packet about some other action isn't the answer to this request, and gives -1.
    return answer && answer->iType == request.iType ? int{answer->iResult} : -1;
}
int Wanderer::AskParty(int action, const std::string& name) {
    CP_Party request;
    request.iType = action;
    request.strName = name;
    return AskParty(request);
}
int Wanderer::AskParty(int action, uint32_t unique) {
    CP_Party request;
    request.iType = action;
    request.uUnique = unique;
    return AskParty(request);
}
int Wanderer::MakeParty(int most) {
    CP_Party request;
    request.iType = PartyAction::Make;
    request.iVar1 = most;
    request.iVar2 = 1; // members may take each other's things
    return AskParty(request);
}
int Wanderer::ChangeParty(int most, bool sharesThings) {
    CP_Party request;
    request.iType = PartyAction::Change;
    request.iVar1 = most;
    request.iVar2 = sharesThings;
    return AskParty(request);
}
bool Wanderer::TakeAlong(Wanderer& other) {
    constexpr int ForTwo = 2;
    // The invitation names the one who is invited, and the acceptance names the one who invited.
    // Each step needs the one before, so the first refusal ends it.
    return MakeParty(ForTwo) == SUCCESS && AskParty(PartyAction::Invite, other.Own._PC_Info.name.Text()) == SUCCESS &&
           other.AskParty(PartyAction::AcceptInvitation, Own._PC_Info.name.Text()) == SUCCESS;
}

// --- Tasks

SP_Quest_Process Wanderer::AskAboutQuest(int action, int quest, uint32_t npc) {
    CP_Quest_Process request;
    request.iType = action;
    request.iQIDX = quest;
    request.uUnique = npc;
    Send(request);
    // The server also sends this packet unasked, for instance when a goal comes further. Only
    // those marked as answers count here.
    return AwaitWhere<SP_Quest_Process>([](const SP_Quest_Process& news) { return news.bAnswer; })
        .value_or(SP_Quest_Process{.iResult = -1});
}
int Wanderer::ClaimMission(int mission) {
    CP_Quest_Process request;
    request.iType = QuestAction::RewardMission;
    request.iQIDX = mission;
    Send(request);
    const auto answer = AwaitWhere<SP_Quest_Process>(
        [](const SP_Quest_Process& news) { return news.iType == QuestAction::RewardMission; });
    return answer ? int{answer->iResult} : -1;
}
int Wanderer::MissionCount(int mission) {
    Settle();
    int count = 0;
    for (const auto& news : All<SP_Quest_Process>()) {
        // Both kinds of news carry the count, and the last one about this mission wins. Without
        // any it is 0.
        const bool isOfMissions = news.iType == QuestAction::CountMission || news.iType == QuestAction::CompleteMission;
        if (isOfMissions && news.iQIDX == mission) count = news.iVar;
    }
    return count;
}

// --- Clans

uint32_t Wanderer::FoundClan(const std::string& name) {
    // The setting is shared by all servers of the process, so it is remembered and put back
    // afterwards.
    const bool wasTrial = Server::ForTrying::IsWorldReady;
    server.SetTrial(); // new clans are rich then
    Order(Money, 400'000);
    CP_Munpa_Make clan;
    clan.strName = name;
    Send(clan);
    // Has to come before the setting is put back, so that the server founds the clan while it is
    // still on.
    const auto answer = Await<SP_Munpa_Make>();
    server.SetTrial(wasTrial);
    return answer && answer->iResult == SUCCESS ? answer->_Munpa_Info.munpaUnique : 0;
}
int Wanderer::Join(uint32_t clan) {
    return ActInClan(ClanAction::Apply, clan).iResult;
}
SP_Munpa Wanderer::ActInClan(int action, uint32_t unique, int value) {
    CP_Munpa request;
    request.iType = action;
    request.uUnique = unique;
    request.iVar1 = value;
    Send(request);
    return Await<SP_Munpa>().value_or(SP_Munpa{.iResult = -1});
}
int Wanderer::HandClanTo(const Wanderer& next) {
    // Goes by the number of the character, not by the id that he has on the map.
    return ActInClan(ClanAction::ChangeRank, next.Own.dwCharacterUnique, ToInt(MunpaMemberClass::Master)).iResult;
}

// --- What an operator orders for himself

void Wanderer::Order(int type, int value, int count, int count2) {
    CP_GM_Msg order;
    order.iType = type;
    order.iIndex = value;
    order.iCnt = count;
    order.iCnt2 = count2;
    // Doesn't wait for an answer. Whoever needs the effect waits for its news, as Give does for
    // the item and GoTo for the map.
    Send(order);
}
void Wanderer::SkipDays(int days) {
    Order(LaterOn, days);
}
void Wanderer::SkipHours(int hours, int minutes) {
    // The same order as in SkipDays, with the days at 0: SkipHours(5, 30) sends 0, 5 and 30.
    Order(LaterOn, 0, hours, minutes);
}
void Wanderer::GrowUp() {
    // DragonsWeapons: that of a class has the class added to this number; DragonsArmour: the first of three pieces
    constexpr int LastLevel = 150, DragonsWeapons = 1500, DragonsArmour = 1701;
    Order(Level, LastLevel);
    // Takes off what he wore on entering, before the new gear comes. A unique number of 0 is an
    // empty place.
    for (const uint64_t own : Own.u64ItemUnique) {
        CP_Dequip piece;
        piece.u64ItemUnique = own;
        if (own != 0) Send(piece);
    }
    // For a class with the number 2 this is 1502.
    const int weapon = DragonsWeapons + PersonDetail::Job.In(Own._PC_Info.dwDetail);
    for (const int item : {weapon, DragonsArmour, DragonsArmour + 1, DragonsArmour + 2})
        EXPECT_TRUE(PutOn(Give(item))) << "he may be stunned";
}
