// Guardians and transforms: everybody begins with a few, with copies to spare. They are summoned or worn for an hour,
// awakened, and taken apart for experience and stones, which make others grow.
#include "protocol/Growth.h"
#include "protocol/Limits.h"
#include "protocol/Login.h"
#include "protocol/enums/GrowthActions.h"
#include "protocol/enums/GrowthLimits.h"
#include "protocol/enums/Quests.h"
#include "server/Days.h"
#include "server/ForTrying.h"
#include "server/Table.h"
#include "server/field/Looks.h"
#include "server/growth/ClassChange.h"
#include "server/growth/DivineNature.h"
#include "server/growth/Meditation.h"
#include "server/growth/Pieces.h"
#include "server/growth/Trials.h"
#include "server/quests/Missions.h"

#include <set>

namespace Server {

using namespace SpiritKind;

namespace {
constexpr int Stone = KnownItem::EnhancingStone, OwnLook = KnownLook::Own;
constexpr int MostSteps = 5;   // of awakenings
constexpr int StatsOfEach = 8; // that the tables have room for

struct Held {
    int Count = 1, Step = 0, Exp = 0; // experience towards the next step
};
// The one of a type that is summoned or worn.
struct Call {
    int Used = 0, Last = 0; // 0 none
    uint32_t Until = 0;
    int Look = 0; // of another one, in place of its own; 0 none
    int Seen() const { return Look != 0 ? Look : Used; }
};
struct Spirits {
    std::map<int, Held> Guardians{{101, {7}}, {102, {3}}, {103, {1}},    {104, {2}}, {105, {1}},
                                  {201, {5}}, {202, {1}}, {301, {3, 1}}, {402, {1}}, {501, {1}}};
    std::map<int, Held> Transforms{{101, {5}}, {102, {5}}, {103, {1}}, {104, {2}},    {105, {1}},
                                   {201, {2}}, {302, {1}}, {401, {1}}, {OwnLook, {1}}};
    Call GuardianCall, TransformCall;
    int Points = 100;  // for awakening
    int PetExp = 1000; // for guardians to grow
    std::array<int, 9> QuickSlots{};
    std::array<int, 4> Placed{}; // in the slots beside that of the summoned one: two main ones, two others

    std::map<int, Held>& All(int type) { return type == Guardian ? Guardians : Transforms; }
    Call& CallOf(int type) { return type == Guardian ? GuardianCall : TransformCall; }
};

Spirits& Of(Session& session) {
    return session.Playing->Self->Of<Spirits>();
}
void TellCount(Session& session, int type, int index) {
    SP_SinSu news;
    news.iType = type;
    news.iSinsuIndex = index;
    news.iCount = Of(session).All(type)[index].Count;
    session.Send(news);
}
const Table& TableOf(const GameServer& server, int type) {
    return server.world.ClientTable(type == Guardian ? "SinSuInfo" : "TransformInfo");
}
// Hundreds of their numbers say it.
int GradeOf(int index) {
    return index / 100;
}

int StepSeen(Spirits& own, int type) {
    const auto seen = own.All(type).find(own.CallOf(type).Seen());
    return seen == own.All(type).end() ? 0 : seen->second.Step;
}

// To itself and to all who see it.
template <typename News>
void Show(GameServer& server, Session& session, const News& news) {
    session.Send(news);
    server.FieldOf(session).TellAbout(session.Playing->Id, news);
}

void ShowForm(GameServer& server, Session& session) {
    const Call& call = Of(session).TransformCall;
    SP_SinSu_Appear look;
    look.dwOwnerFieldunique = session.Playing->Id;
    look.iType = Transform;
    look.iSinSuID = call.Used;
    look.i32AvatarSkinIndex = call.Look;
    look.i32AvatarSkinAwake = StepSeen(Of(session), Transform);
    Looks& looks = session.Playing->Self->Of<Looks>();
    looks.Form = call.Look == OwnLook ? 0 : call.Seen();
    looks.FormStep = look.i32AvatarSkinAwake;
    Show(server, session, look);
}
void EndForm(GameServer& server, Session& session) {
    SP_SinSu_DisAppear look;
    look.dwOwnerFieldunique = session.Playing->Id;
    look.iType = Transform;
    look.iOriginPcindex = static_cast<int>(session.Playing->Self->Look().dwDetail2);
    session.Playing->Self->Of<Looks>().Form = 0;
    Show(server, session, look);
}
void ShowGuardian(GameServer& server, Session& session) {
    const Call& call = Of(session).GuardianCall;
    SP_SinSu_Appear_New shown;
    shown.dwOwnerFieldunique = session.Playing->Id;
    shown.iRealIndex = call.Used;
    shown.iSkinIndex = call.Look;
    shown.iSkinAwake = StepSeen(Of(session), Guardian);
    Looks& looks = session.Playing->Self->Of<Looks>();
    looks.Guardian = call.Used == 0 ? 0 : call.Seen();
    looks.GuardianStep = shown.iSkinAwake;
    Show(server, session, shown);
}
// Its looks have changed, if one is in use.
void ShowAgain(GameServer& server, Session& session, int type) {
    if (Of(session).CallOf(type).Used == 0) return;
    if (type == Guardian)
        ShowGuardian(server, session);
    else
        ShowForm(server, session);
}

constexpr uint32_t CallLasts = Days::Hour;

// How long it stays; the client counts down.
void TellTime(const GameServer& server, Session& session, int type) {
    const Call& call = Of(session).CallOf(type);
    SP_UI_TIME_SETTING news;
    news._i32Type = type == Transform ? news.OfTransform : news.OfGuardian;
    news._i32Index = call.Used;
    if (call.Used != 0 && call.Until > server.Clock()) news._dwTime = (call.Until - server.Clock()) * 1000;
    session.Send(news);
}
// Takes the place of the last one; 0 only sends that away.
void Use(GameServer& server, Session& session, int type, int index) {
    Call& call = Of(session).CallOf(type);
    const bool isAnother = call.Used != index;
    call.Used = index;
    call.Until = server.Clock() + CallLasts;
    if (index != 0) call.Last = index;
    if (type == Guardian)
        ShowGuardian(server, session);
    else if (index != 0)
        ShowForm(server, session);
    else
        EndForm(server, session);
    TellTime(server, session, type);
    CountSpirits(server, session);
    if (type == Guardian && index != 0 && isAnother)
        CountMission(*session.Playing, server.world, enum_Achievement_Goal::Guardian_Summon);
}
// Only the time is told: who sends them away by himself also ends the automatic slots that call them again.
void EndCalls(GameServer& server, Session& session) {
    for (int type : {Guardian, Transform})
        if (const Call& call = Of(session).CallOf(type); call.Used != 0 && call.Until <= server.Clock())
            Use(server, session, type, 0);
}

const List<Table::Row>& Collections(const GameServer& server, int type) {
    return server.world.ClientTable(type == Guardian ? "SinSuCollectionInfo" : "TransformCollectInfo").Rows();
}
// They stand behind its name.
List<int> MembersOf(const Table::Row& collection) {
    constexpr int Most = 8;
    List<int> members;
    for (int i = 1; i <= Most; ++i)
        if (const int member = collection.Int(collection.Place("name") + i); member != 0) members.Add(member);
    return members;
}
bool IsWhole(const std::map<int, Held>& all, const Table::Row& collection) {
    return std::ranges::all_of(MembersOf(collection), [&](int member) { return all.contains(member); });
}

void TellQuickSlots(Session& session) {
    SP_SinSu_QuickSlot slots;
    for (int i = 0; i < slots.iQuickSinsuList.Count(); i++)
        slots.iQuickSinsuList[i] = Of(session).QuickSlots[static_cast<size_t>(i)];
    session.Send(slots);
}
void SetQuickSlot(GameServer&, Session& session, const CP_SinSu_QuickSlot& request) {
    Spirits& own = Of(session);
    const int slot = request.iSlotIndex - 1;
    if (request.iType != SpiritPlace::Put)
        own.QuickSlots = {};
    else if (slot >= 0 && slot < static_cast<int>(own.QuickSlots.size()) && own.Guardians.contains(request.iSinsuIndex))
        own.QuickSlots[static_cast<size_t>(slot)] = request.iSinsuIndex;
    TellQuickSlots(session);
}

// --- Slots open with the level of their owner

constexpr int SlotOpensAt[]{1, 20, 40, 10, 30}; // three main ones, two others
struct SlotsTold {
    static constexpr Lasts Kept = Lasts::UntilSignIn;
    int Level = 0;
};

void TellSlots(Session& session, int result = SUCCESS) {
    const int level = session.Playing->Self->Level;
    session.Playing->Self->Of<SlotsTold>().Level = level;
    SP_SINSUSOKET slots;
    slots._i32Result = result;
    for (int i = 0; i < slots._i32ArrLevel.Count(); i++)
        slots._i32ArrLevel[i] = level >= SlotOpensAt[i] ? 0 : SlotOpensAt[i];
    for (int i = 0; i < slots._i32ArrSinsuId.Count(); i++)
        slots._i32ArrSinsuId[i] = Of(session).Placed[static_cast<size_t>(i)];
    session.Send(slots);
}
void OpenSlots(GameServer&, Session& session) {
    Hero& hero = *session.Playing->Self;
    const auto open = [](int level) {
        return std::ranges::count_if(SlotOpensAt, [level](int opens) { return level >= opens; });
    };
    if (int& told = hero.Of<SlotsTold>().Level; told != hero.Level) {
        if (open(told) != open(hero.Level)) TellSlots(session);
        told = hero.Level;
    }
}
void Place(GameServer& server, Session& session, const CP_SINSUSOKET& request) {
    Spirits& own = Of(session);
    std::set<int> placed;
    int result = SUCCESS;
    for (int i = 0; i < request._i32ArrSinsuId.Count(); i++) {
        const int guardian = request._i32ArrSinsuId[i];
        if (guardian != 0 && (session.Playing->Self->Level < SlotOpensAt[i + 1] || !own.Guardians.contains(guardian) ||
                              !placed.insert(guardian).second))
            result = ENUM_ALL_ERROR_FAILED;
    }
    if (result == SUCCESS) std::ranges::copy(request._i32ArrSinsuId, own.Placed.begin());
    TellSlots(session, result);
    CountSpirits(server, session);
}

SP_SINSUGROW GrowthOf(Session& session, int guardian) {
    const Spirits& own = Of(session);
    SP_SINSUGROW news;
    news._i32SinsuId = guardian;
    news._i32PetExp = own.PetExp;
    if (const auto held = own.Guardians.find(guardian); held != own.Guardians.end()) {
        news._i32Exp = held->second.Exp;
        news._i32Star = held->second.Step;
    }
    return news;
}

void FillSpirits(const auto& spirits, auto& held, auto& awakened) {
    int place = 0;
    for (const auto& [index, spirit] : spirits) {
        held[place].iIndex = index;
        held[place].iCount = spirit.Count;
        awakened[place] = {static_cast<int16_t>(index), static_cast<int16_t>(spirit.Step)};
        ++place;
    }
}
void Greet(GameServer& server, Session& session) {
    const Spirits& own = Of(session);
    SP_SinSu_List list;
    FillSpirits(own.Guardians, list.stSinsuList, list.stSinsuAwakenList);
    FillSpirits(own.Transforms, list.stTransformList, list.stTransformAwakenList);
    list.i32SinsuSkinIndex = own.GuardianCall.Look;
    list.i32AvatarSKinIndex = own.TransformCall.Look;
    PutNature(*session.Playing->Self, list);
    session.Send(list);
    TellWaitingRoll(session);
    TellEngravings(session);
    session.Send(GrowthOf(session, 0));
    for (const auto& [index, held] : own.Guardians)
        if (held.Exp != 0) session.Send(GrowthOf(session, index));
    TellQuickSlots(session);
    TellSlots(session);
    SP_AWAKENING_POINT points;
    points.i32AwakenPoint = own.Points;
    session.Send(points);
    SP_SINSUSELECT summoned;
    summoned._i32UseSinsuId = own.GuardianCall.Used;
    if (own.GuardianCall.Used != 0) session.Send(summoned);
    for (int type : {Guardian, Transform}) ShowAgain(server, session, type);
    for (int type : {Guardian, Transform}) TellTime(server, session, type);
    CountSpirits(server, session);
}

constexpr int OldTalisman = 4019;

// 0 when the present one is to go.
int GuardianWanted(const Spirits& own, const CP_SINSUSELECT& request) {
    if (request.i32Type == SpiritCall::LastOne) return own.GuardianCall.Last;
    return request.i32Type == SpiritCall::Release ? 0 : int{request.i32SinsuIndex};
}
bool SpendGuardianTalisman(Player& player) {
    return Spend(player, KnownItem::GuardianTalisman, 1) || Spend(player, OldTalisman, 1);
}
void Summon(GameServer& server, Session& session, const CP_SINSUSELECT& request) {
    const Spirits& own = Of(session);
    const int wanted = GuardianWanted(own, request);
    // Automatic slots ask for the last one, whichever it was, and use their talisman up.
    const bool isLast = request.i32Type == SpiritCall::LastOne;
    bool isFair = own.Guardians.contains(wanted) || (wanted == 0 && !isLast);
    if (isFair && isLast) isFair = SpendGuardianTalisman(*session.Playing);
    SP_SINSUSELECT answer;
    answer._i32Result = isFair ? SUCCESS : ENUM_ALL_ERROR_FAILED;
    answer._i32UseSinsuId = isFair ? wanted : own.GuardianCall.Used;
    session.Send(answer);
    if (isFair) Use(server, session, Guardian, wanted);
}

// The older windows call guardians with a talisman.
void CallWithTalisman(GameServer& server, Session& session, int guardian) {
    SP_SinSu_Summon answer;
    answer.iType = guardian != 0 ? SpiritCall::Summon : SpiritCall::Release;
    answer.iSelectSinSuID = guardian;
    bool isFair = guardian == 0;
    if (!isFair && Of(session).Guardians.contains(guardian)) isFair = Spend(*session.Playing, OldTalisman, 1);
    if (!isFair) answer.iResult = ENUM_ALL_ERROR_FAILED;
    session.Send(answer);
    if (answer.iResult != SUCCESS) return;
    SP_SINSUSELECT summoned;
    summoned._i32UseSinsuId = guardian;
    session.Send(summoned);
    Use(server, session, Guardian, guardian);
}

bool MayTurn(const Spirits& own, int how, int wanted) {
    if (how == SpiritCall::TurnInto) return own.Transforms.contains(wanted) && wanted != OwnLook;
    return how == SpiritCall::TurnBack && own.TransformCall.Used != 0;
}
void Turn(GameServer& server, Session& session, const CP_SinSu_Summon& request) {
    using namespace SpiritCall;
    if (request.iType <= Release)
        return CallWithTalisman(server, session, request.iType == Release ? 0 : int{request.iSinsuIndex});
    const Spirits& own = Of(session);
    const bool isLast = request.iType == LastOne;
    const int wanted = isLast ? own.TransformCall.Last : int{request.iSinsuIndex};
    SP_SinSu_Summon answer;
    answer.iType = isLast ? TurnInto : int{request.iType};
    answer.iSelectSinSuID = wanted;
    bool isFair = MayTurn(own, answer.iType, wanted);
    if (isFair && isLast) isFair = Spend(*session.Playing, KnownItem::TransformTalisman, 1);
    if (!isFair) answer.iResult = ENUM_ALL_ERROR_FAILED;
    session.Send(answer);
    if (answer.iResult == SUCCESS) Use(server, session, Transform, answer.iType == TurnInto ? wanted : 0);
}

void WearLook(GameServer& server, Session& session, const CP_SKIN_EQUIP& request) {
    const int type = request.i32Type == Guardian ? Guardian : Transform;
    SP_SKIN_EQUIP answer;
    answer.i32Type = request.i32Type;
    answer.i32Index = request.i32Index;
    if (request.i32Index == 0 || Of(session).All(type).contains(request.i32Index))
        Of(session).CallOf(type).Look = request.i32Index;
    else
        answer.i32Result = type == Guardian ? ENUM_ALL_ERROR_EQUIPSKIN_ERROR_SINSU_COLLECT
                                            : ENUM_ALL_ERROR_EQUIPSKIN_ERROR_TRANSFORM_COLLECT;
    session.Send(answer);
    ShowAgain(server, session, type);
}

// What the next step of its awakening costs and brings; null without one.
const Table::Row* NextAwakening(const GameServer& server, int type, int index, int step) {
    for (const Table::Row& row : TableOf(server, type).Rows()) {
        if (row.Int("index") != index || step >= MostSteps) continue;
        for (const Table::Row& stat : server.world.ClientTable("AwakeningInfo").Rows())
            if (stat.Int("group") == row.Int(row.Place("group1") + step)) return &stat;
    }
    return nullptr;
}

void Awaken(GameServer& server, Session& session, const CP_AWAKENING_TRY& request) {
    Spirits& own = Of(session);
    const int type = request.i32Type == Guardian ? Guardian : Transform;
    auto& all = own.All(type);
    const auto held = all.find(request.i32Index);
    const Table::Row* next = held == all.end() ? nullptr : NextAwakening(server, type, held->first, held->second.Step);
    const int price = next ? next->Int("cost") : 0;
    SP_AWAKENING_TRY answer;
    answer.i32Type = request.i32Type;
    answer.i32Index = request.i32Index;
    if (price == 0 || own.Points < price) return session.Send(answer, ENUM_ALL_ERROR_FAILED);
    own.Points -= price;
    SP_AWAKENING_POINT points;
    points.i32AwakenPoint = own.Points;
    session.Send(points);
    answer.i32Step = ++held->second.Step;
    session.Send(answer);
    GiveMeditation(session, next->Int("meditation"));
    ShowAgain(server, session, type);
    CountSpirits(server, session);
}

// A step can also be reached with experience and stones: first it is given the experience, then it may rise. That can
// fail, which takes the stones alone.
bool GiveExperience(Spirits& own, Held& guardian, int given, int needed) {
    if (given <= 0 || given > std::min(own.PetExp, needed - guardian.Exp)) return false;
    own.PetExp -= given;
    guardian.Exp += given;
    return true;
}
bool TryToRise(GameServer& server, Session& session, Held& guardian, const Table::Row& step) {
    if (guardian.Exp < step.Int("experience") || !Spend(*session.Playing, step.Int("item"), step.Int("count")))
        return false;
    if (server.chance.Range(1, 100) <= step.Int("chance")) guardian = {guardian.Count, guardian.Step + 1};
    return true;
}
void Grow(GameServer& server, Session& session, const CP_SINSUGROW& request) {
    Spirits& own = Of(session);
    const int guardian = request._i32SinsuId;
    const bool rises = request._i32Type == GuardianGrowth::Rise;
    const auto held = own.Guardians.find(guardian);
    const bool canGrow = held != own.Guardians.end() && NextAwakening(server, Guardian, guardian, held->second.Step);
    const Table::Row* step =
        canGrow ? server.world.ClientTable("SinSuGrowInfo").Find({{"star", held->second.Step + 1}}) : nullptr;
    bool isDone = false;
    if (step && rises)
        isDone = TryToRise(server, session, held->second, *step);
    else if (step && request._i32Type == GuardianGrowth::GiveExperience)
        isDone = GiveExperience(own, held->second, request._i32Exp, step->Int("experience"));
    SP_SINSUGROW answer = GrowthOf(session, guardian);
    answer._i32Type = request._i32Type;
    session.Send(answer, isDone ? SUCCESS : ENUM_ALL_ERROR_FAILED);
    if (!isDone || !rises || own.GuardianCall.Used == 0) return;
    ShowGuardian(server, session);
    CountSpirits(server, session);
}

// One of each stays.
void TakeApart(GameServer& server, Session& session, const CP_SINSUSCRAP& request) {
    Spirits& own = Of(session);
    SP_SINSUSCRAP answer;
    std::map<int, int> wanted;
    for (int i = 0; i < request._i32ArrSinsu_Id.Count() && request._i32ArrSinsu_Id[i] != 0; i++) {
        int& count = wanted[request._i32ArrSinsu_Id[i]];
        const auto held = own.Guardians.find(request._i32ArrSinsu_Id[i]);
        const int more = request._i32ArrSinsu_Count[i];
        if (held == own.Guardians.end() || more < 1 || more >= held->second.Count - count)
            answer._i32Result = ENUM_ALL_ERROR_SINSU_RESOLVE_SINSU_COUNT;
        else
            count += more;
    }
    if (wanted.empty()) answer._i32Result = ENUM_ALL_ERROR_SINSU_RESOLVE_SINSU_NULL;
    if (answer._i32Result != SUCCESS) return session.Send(answer);
    int stones = 0;
    for (const auto& [index, count] : wanted) {
        stones += count * GradeOf(index);
        for (const Table::Row& row : server.world.ClientTable("SinSuPayBackInfo").Rows())
            if (row.Int("grade") == GradeOf(index))
                answer._i32RewardPetExp = answer._i32RewardPetExp + count * row.Int("experience");
        own.Guardians[index].Count -= count;
        TellCount(session, Guardian, index);
    }
    HandItem(*session.Playing, server.world.Items.at(Stone), stones);
    answer._i32Arr_ItemIndex[0] = Stone;
    answer._i32Arr_ItemCount[0] = stones;
    own.PetExp += answer._i32RewardPetExp;
    session.Send(answer);
}

// --- Joining and drawing again

// A new one may complete collections.
void Gain(GameServer& server, Session& session, int type, int index) {
    auto& all = Of(session).All(type);
    if (!all.try_emplace(index).second) {
        ++all[index].Count;
        return;
    }
    for (const Table::Row& row : Collections(server, type)) {
        if (!MembersOf(row).Contains(index) || !IsWhole(all, row)) continue;
        SP_SinSu_Collect news;
        news.iSinsuCollectIndex = row.Int("index");
        news.iType = type;
        session.Send(news);
    }
    CountSpirits(server, session);
}
template <int Type>
void Keep(GameServer& server, Session& session, int index) {
    Gain(server, session, Type, index);
    TellCount(session, Type, index);
    // The first one comes along at once, and so does each great one, unless another is there already: nobody looks for
    // it in a window.
    const Spirits& own = Of(session);
    if (Type != Guardian || own.GuardianCall.Used != 0 || own.Guardians.at(index).Count > 1) return;
    if (own.Guardians.size() > 1 && GradeOf(index) < LeastToChange) return;
    SP_SINSUSELECT called;
    called._i32UseSinsuId = index;
    session.Send(called);
    Use(server, session, Guardian, index);
}
template <int Type>
std::map<int, int> Grades(const GameServer& server) {
    std::map<int, int> grades;
    for (const Table::Row& row : TableOf(server, Type).Rows())
        if (const int index = row.Int("index"); index != OwnLook) grades[index] = GradeOf(index);
    return grades;
}
constexpr int Redraws[]{0, RedrawKind::Guardians, RedrawKind::Transforms}; // by type, as the next ones
constexpr RewardType Failures[]{{}, RewardType::Suho, RewardType::Transform};

void Join(GameServer& server, Session& session, const CP_SinSu_Combine& request) {
    constexpr int BestGrade = 6, PointsForGrade = 5;
    const int type = request.iType == Guardian ? Guardian : Transform;
    auto& all = Of(session).All(type);
    const auto heldOf = [&](int index) {
        const auto held = all.find(index);
        return held == all.end() || index == OwnLook ? 0 : held->second.Count;
    };
    const Joining joining = JoinFours(server, session,
                                      {.Failures = Failures[type],
                                       .All = List<int>(request.SinSu_Index.begin(), request.SinSu_Index.end()),
                                       .GradeOf = GradeOf,
                                       .SpareOf = [&](int index) { return heldOf(index) - 1; }});
    SP_SinSu_Combine answer;
    answer.iType = type;
    answer.iResult = joining.Result;
    if (joining.Result != SUCCESS) {
        session.Send(answer);
        for (const auto& [index, lost] : joining.Used)
            if (heldOf(index) > 0) TellCount(session, type, index); // the client has put them aside
        return;
    }
    for (const auto& [index, spent] : joining.Used) all[index].Count -= spent;
    const auto grades = type == Guardian ? Grades<Guardian>(server) : Grades<Transform>(server);
    for (int i = 0; i < joining.Grades.Count(); i++) {
        const int grade = std::min(joining.Grades[i], BestGrade);
        const int made = AnyOfGrade(server, grades, grade);
        answer.iResultSinSu[i] = made;
        Of(session).Points += PointsForGrade * GradeOf(request.SinSu_Index[i * Limits::JoinedPieces]);
        if (grade >= LeastToChange)
            OfferRedraw(server, session, Redraws[type], made);
        else
            Gain(server, session, type, made);
    }
    session.Send(answer);
    if (std::ranges::max(joining.Grades) >= LeastToChange) TellRedraws(server, session, Redraws[type]);
    SP_AWAKENING_POINT points;
    points.i32AwakenPoint = Of(session).Points;
    session.Send(points);
}

template <int type>
bool Has(Session& session, int piece) {
    return Of(session).All(type).contains(piece);
}

const Pieces guardians({Redraws[Guardian],
                        Failures[Guardian],
                        {401, 502},
                        Grades<Guardian>,
                        Keep<Guardian>,
                        GachaType::SUHO,
                        Has<Guardian>});
const Pieces transforms({Redraws[Transform],
                         Failures[Transform],
                         {402, 501},
                         Grades<Transform>,
                         Keep<Transform>,
                         GachaType::TRANSFORM,
                         Has<Transform>});
const ForTrying firstSpirits([](Hero& hero) {
    hero.Of<Spirits>().Guardians.clear();
    std::erase_if(hero.Of<Spirits>().Transforms, [](const auto& held) { return held.first != OwnLook; });
});
const Answers<Summon, Turn, SetQuickSlot, Place, WearLook, Awaken, Grow, TakeApart, Join>
    answersOfGuardians(Stage::Playing);
const Greeting greetingOfGuardians(Greet);
const EachSecond ending(EndCalls), opening(OpenSlots);
} // namespace

std::pair<int, int> LastCalled(Hero& hero) {
    const Spirits& own = hero.Of<Spirits>();
    return {own.GuardianCall.Last, own.TransformCall.Last};
}

// Who stands in a main slot beside the summoned one gives as much, in another one half of it.
static void AddPlaced(const GameServer& server, Session& session, Hero::Gain& gain) {
    constexpr int Main = 2;
    const Spirits& own = Of(session);
    for (int slot = 0; slot < static_cast<int>(own.Placed.size()); ++slot)
        for (const Table::Row& row : TableOf(server, Guardian).Rows()) {
            const int guardian = own.Placed[static_cast<size_t>(slot)];
            if (row.Int("index") != guardian || guardian == own.GuardianCall.Used) continue;
            for (int i = 0, column = row.Place("stat1"); i < StatsOfEach; i++, column += 2)
                if (const int value = row.Int(column + 1); row.Int(column) != 0)
                    gain.Add(row.Int(column), slot < Main ? value : (value + 1) / 2);
        }
}

// What the summoned or worn one gives, with each step of its awakening.
static void AddCalled(const GameServer& server, Session& session, int type, Hero::Gain& gain) {
    const int chosen = Of(session).CallOf(type).Used;
    const auto& all = Of(session).All(type);
    const auto held = all.find(chosen);
    if (held == all.end()) return;
    const auto& awakenings = server.world.ClientTable("AwakeningInfo").Rows();
    for (const Table::Row& row : TableOf(server, type).Rows()) {
        if (row.Int("index") != chosen) continue;
        gain.Add(row, "stat1", StatsOfEach);
        for (int step = 0; step < held->second.Step; ++step)
            for (const Table::Row& stat : awakenings)
                if (stat.Int("group") == row.Int(row.Place("group1") + step))
                    gain.Add(stat.Int("stat"), stat.Int("value"));
    }
    AddNature(server, *session.Playing->Self, type, chosen, gain);
}

// Guardians in slots, the worn form and whole collections give stats.
void CountSpirits(GameServer& server, Session& session) {
    for (const int type : {Guardian, Transform}) {
        const auto& all = Of(session).All(type);
        Hero::Gain gain;
        AddCalled(server, session, type, gain);
        for (const Table::Row& row : Collections(server, type))
            if (IsWhole(all, row)) gain.Add(row, "stat1", 4);
        if (type == Guardian) {
            AddPlaced(server, session, gain);
            for (const Table::Row& row : server.world.ClientTable("SinSuSujibInfo").Rows()) // of single grades
                if (IsWhole(all, row)) gain.Add(row, "stat", 1);
        }
        SetGain(*session.Playing, server.world, type == Guardian ? GainOf::Guardians : GainOf::Transforms, gain);
    }
}

// Copies of the old one join those of the new one.
static bool ExchangeSpirit(Hero& hero, int type, int from, int to) {
    Spirits& own = hero.Of<Spirits>();
    auto& all = own.All(type);
    const auto held = all.find(from);
    if (held == all.end() || to == 0) return false;
    const Held old = held->second;
    all.erase(held);
    Held& changed = all.try_emplace(to, Held{0}).first->second;
    changed = {changed.Count + old.Count, std::max(changed.Step, old.Step), std::max(changed.Exp, old.Exp)};
    Call& call = own.CallOf(type);
    if (call.Used == from) call.Used = 0;
    if (call.Last == from) call.Last = to;
    if (call.Look == from) call.Look = 0;
    if (type == Guardian) {
        std::ranges::replace(own.QuickSlots, from, to);
        std::ranges::replace(own.Placed, from, to);
    }
    MoveNature(hero, type, from, to);
    return true;
}
void GivePetExp(Session& session, int amount) {
    int& store = Of(session).PetExp;
    store = std::clamp(store + amount, 0, 1'000'000'000);
    session.Send(GrowthOf(session, 0));
}
void ForgetSpirits(GameServer& server, Session& session) {
    Spirits& own = Of(session);
    for (int type : {Guardian, Transform})
        if (own.CallOf(type).Used != 0) Use(server, session, type, 0);
    own.Guardians.clear();
    own.Transforms = {{OwnLook, {1}}};
    own.GuardianCall = {};
    own.TransformCall = {};
    own.QuickSlots = {};
    own.Placed = {};
    Greet(server, session);
}
bool HoldsSpirit(Hero& hero, int kind, int index) {
    return hero.Of<Spirits>().All(kind).contains(index);
}
bool ChangeGuardian(Hero& hero, int from, int to) {
    return ExchangeSpirit(hero, Guardian, from, to);
}
bool ChangeTransform(Hero& hero, int from, int to) {
    return ExchangeSpirit(hero, Transform, from, to);
}

} // namespace Server
