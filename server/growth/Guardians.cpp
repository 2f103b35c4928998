// Guardians and transforms: everybody begins with a few, with copies to spare. They are summoned or worn for an hour,
// awakened, and taken apart for experience and stones, which make others grow.
#include "game/enums/Quests.h"
#include "protocol/Growth.h"
#include "protocol/Login.h"
#include "server/Table.h"
#include "server/field/Looks.h"
#include "server/growth/ClassChange.h"
#include "server/growth/DivineNature.h"
#include "server/growth/Meditation.h"
#include "server/growth/Pieces.h"
#include "server/quests/Missions.h"

namespace Server {

namespace {
constexpr int Stone = 3901, OwnLook = 1001;
constexpr int Guardian = 1, Transform = 2;
constexpr int MostSteps = 5, FirstStep = 28; // of awakenings, in the tables of both

struct Held {
    int Count = 1, Step = 0, Exp = 0; // experience towards the next step
};
struct Spirits {
    std::map<int, Held> Guardians{{101, {7}}, {102, {3}}, {103, {1}},    {104, {2}}, {105, {1}},
                                  {201, {5}}, {202, {1}}, {301, {3, 1}}, {402, {1}}, {501, {1}}};
    std::map<int, Held> Transforms{{101, {5}}, {102, {5}}, {103, {1}}, {104, {2}},    {105, {1}},
                                   {201, {2}}, {302, {1}}, {401, {1}}, {OwnLook, {1}}};
    int Summoned = 0, Form = 0;
    int LastSummoned = 0, LastForm = 0;
    uint32_t SummonedUntil = 0, FormUntil = 0;
    int GuardianLook = 0, FormLook = 0;
    int Points = 100;  // for awakening
    int PetExp = 1000; // for guardians to grow
    std::array<int, 9> QuickSlots{};
};

Spirits& Of(Session& session) {
    return session.Playing->Self->Of<Spirits>();
}
std::map<int, Held>& AllOf(Session& session, int type) {
    return type == Guardian ? Of(session).Guardians : Of(session).Transforms;
}
void TellCount(Session& session, int type, int index) {
    SP_SinSu news;
    news.iType = type;
    news.iSinsuIndex = index;
    news.iCount = AllOf(session, type)[index].Count;
    session.Send(news);
}
// Hundreds of their numbers say it.
int GradeOf(int index) {
    return index / 100;
}

// Of what is seen, which a look hides.
int StepOf(const std::map<int, Held>& all, int index, int look) {
    const auto seen = all.find(look != 0 ? look : index);
    return seen == all.end() ? 0 : seen->second.Step;
}

// To itself and to all who see it.
template <typename News>
void Show(GameServer& server, Session& session, const News& news) {
    session.Send(news);
    server.FieldOf(session).TellAbout(session.Playing->Id, news);
}

void ShowForm(GameServer& server, Session& session) {
    SP_SinSu_Appear look;
    look.dwOwnerFieldunique = session.Playing->Id;
    look.iType = 2; // a form, not a guardian
    look.iSinSuID = Of(session).Form;
    look.i32AvatarSkinIndex = Of(session).FormLook;
    look.i32AvatarSkinAwake = StepOf(Of(session).Transforms, look.iSinSuID, look.i32AvatarSkinIndex);
    Looks& looks = session.Playing->Self->Of<Looks>();
    looks.Form = look.i32AvatarSkinIndex == OwnLook ? 0
                 : look.i32AvatarSkinIndex != 0     ? look.i32AvatarSkinIndex
                                                    : look.iSinSuID;
    looks.FormStep = look.i32AvatarSkinAwake;
    Show(server, session, look);
}
void ShowGuardian(GameServer& server, Session& session) {
    SP_SinSu_Appear_New shown;
    shown.dwOwnerFieldunique = session.Playing->Id;
    shown.iRealIndex = Of(session).Summoned;
    shown.iSkinIndex = Of(session).GuardianLook;
    shown.iSkinAwake = StepOf(Of(session).Guardians, shown.iRealIndex, shown.iSkinIndex);
    Looks& looks = session.Playing->Self->Of<Looks>();
    looks.Guardian = shown.iRealIndex != 0 && shown.iSkinIndex != 0 ? shown.iSkinIndex : shown.iRealIndex;
    looks.GuardianStep = shown.iSkinAwake;
    Show(server, session, shown);
}

constexpr uint32_t CallLasts = 3600;

// How long it stays; the client counts down.
void TellTime(const GameServer& server, Session& session, int type) {
    const Spirits& own = Of(session);
    SP_UI_TIME_SETTING news;
    news._i32Type = type == Transform ? 1 : 2;
    news._i32Index = type == Transform ? own.Form : own.Summoned;
    const uint32_t until = type == Transform ? own.FormUntil : own.SummonedUntil;
    if (news._i32Index != 0 && until > server.Clock()) news._dwTime = (until - server.Clock()) * 1000;
    session.Send(news);
}
void SetGuardian(GameServer& server, Session& session, int guardian) {
    Spirits& own = Of(session);
    const bool isAnother = std::exchange(own.Summoned, guardian) != guardian;
    own.SummonedUntil = server.Clock() + CallLasts;
    if (guardian != 0) own.LastSummoned = guardian;
    ShowGuardian(server, session);
    TellTime(server, session, Guardian);
    CountSpirits(server, session);
    if (guardian != 0 && isAnother)
        CountMission(*session.Playing, server.world, enum_Achievement_Goal::Guardian_Summon);
}
void SetForm(GameServer& server, Session& session, int form) {
    Spirits& own = Of(session);
    own.Form = form;
    own.FormUntil = server.Clock() + CallLasts;
    if (form != 0) {
        own.LastForm = form;
        ShowForm(server, session);
    } else {
        SP_SinSu_DisAppear look;
        look.dwOwnerFieldunique = session.Playing->Id;
        look.iType = 2;
        look.iOriginPcindex = static_cast<int>(session.Playing->Self->Look().dwDetail2);
        session.Playing->Self->Of<Looks>().Form = 0;
        Show(server, session, look);
    }
    TellTime(server, session, Transform);
    CountSpirits(server, session);
}
// Only the time is told: who sends them away by himself also ends the automatic slots that call them again.
void EndCalls(GameServer& server, Session& session) {
    const Spirits& own = Of(session);
    if (own.Summoned != 0 && own.SummonedUntil <= server.Clock()) SetGuardian(server, session, 0);
    if (own.Form != 0 && own.FormUntil <= server.Clock()) SetForm(server, session, 0);
}

const List<Table::Row>& Collections(const GameServer& server, int type) {
    return server.world.ClientTable(type == Guardian ? "SinSuCollectionInfo" : "TransformCollectInfo").Rows();
}
constexpr int FirstMember = 3, AfterMembers = 11;
bool IsWhole(const std::map<int, Held>& all, const Table::Row& collection) {
    for (int column = FirstMember; column < AfterMembers; ++column)
        if (collection.Int(column) != 0 && !all.contains(collection.Int(column))) return false;
    return true;
}

void TellQuickSlots(Session& session) {
    SP_SinSu_QuickSlot slots;
    for (int i = 0; i < slots.iQuickSinsuList.Count(); i++)
        slots.iQuickSinsuList[i] = Of(session).QuickSlots[static_cast<size_t>(i)];
    session.Send(slots);
}
void SetQuickSlot(GameServer&, Session& session, const CP_SinSu_QuickSlot& request) {
    constexpr int Put = 1;
    Spirits& own = Of(session);
    const int slot = request.iSlotIndex - 1;
    if (request.iType != Put)
        own.QuickSlots = {};
    else if (slot >= 0 && slot < 9 && own.Guardians.contains(request.iSinsuIndex))
        own.QuickSlots[static_cast<size_t>(slot)] = request.iSinsuIndex;
    TellQuickSlots(session);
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

void Greet(GameServer& server, Session& session) {
    const Spirits& own = Of(session);
    SP_SinSu_List list;
    int place = 0;
    for (const auto& [index, held] : own.Guardians) {
        list.stSinsuList[place].iIndex = index;
        list.stSinsuList[place].iCount = held.Count;
        list.stSinsuAwakenList[place++] = {static_cast<int16_t>(index), static_cast<int16_t>(held.Step)};
    }
    place = 0;
    for (const auto& [index, held] : own.Transforms) {
        list.stTransformList[place].iIndex = index;
        list.stTransformList[place].iCount = held.Count;
        list.stTransformAwakenList[place++] = {static_cast<int16_t>(index), static_cast<int16_t>(held.Step)};
    }
    list.i32SinsuSkinIndex = own.GuardianLook;
    list.i32AvatarSKinIndex = own.FormLook;
    PutNature(*session.Playing->Self, list);
    session.Send(list);
    TellEngravings(session);
    session.Send(GrowthOf(session, 0));
    for (const auto& [index, held] : own.Guardians)
        if (held.Exp != 0) session.Send(GrowthOf(session, index));
    TellQuickSlots(session);
    SP_AWAKENING_POINT points;
    points.i32AwakenPoint = own.Points;
    session.Send(points);
    if (own.Summoned != 0) {
        SP_SINSUSELECT summoned;
        summoned._i32UseSinsuId = own.Summoned;
        session.Send(summoned);
        ShowGuardian(server, session);
    }
    if (own.Form != 0) ShowForm(server, session);
    for (int type : {Guardian, Transform}) TellTime(server, session, type);
    CountSpirits(server, session);
}

// Automatic slots ask for the last one, whichever it was, and use their talisman up.
constexpr int LastOne = 100;
constexpr int OldTalisman = 4019, GuardianTalisman = 30029, TransformTalisman = 30030;

void Summon(GameServer& server, Session& session, const CP_SINSUSELECT& request) {
    constexpr int Release = 2;
    const Spirits& own = Of(session);
    const bool isLast = request.i32Type == LastOne;
    const int wanted = request.i32Type == Release ? 0 : isLast ? own.LastSummoned : int{request.i32SinsuIndex};
    SP_SINSUSELECT answer;
    answer._i32UseSinsuId = wanted;
    if (isLast ? !own.Guardians.contains(wanted) ||
                     (!Spend(*session.Playing, GuardianTalisman, 1) && !Spend(*session.Playing, OldTalisman, 1))
               : wanted != 0 && !own.Guardians.contains(wanted)) {
        answer._i32Result = ENUM_ALL_ERROR_FAILED;
        answer._i32UseSinsuId = own.Summoned;
    }
    session.Send(answer);
    if (answer._i32Result == SUCCESS) SetGuardian(server, session, wanted);
}

// The older windows call guardians with a talisman.
void Call(GameServer& server, Session& session, int guardian) {
    SP_SinSu_Summon answer;
    answer.iType = guardian != 0 ? 1 : 2;
    answer.iSelectSinSuID = guardian;
    if (guardian != 0 && (!Of(session).Guardians.contains(guardian) || !Spend(*session.Playing, OldTalisman, 1)))
        answer.iResult = ENUM_ALL_ERROR_FAILED;
    session.Send(answer);
    if (answer.iResult != SUCCESS) return;
    SP_SINSUSELECT summoned;
    summoned._i32UseSinsuId = guardian;
    session.Send(summoned);
    SetGuardian(server, session, guardian);
}

void Turn(GameServer& server, Session& session, const CP_SinSu_Summon& request) {
    constexpr int SendAway = 2, Into = 3, Back = 4;
    if (request.iType <= SendAway)
        return Call(server, session, request.iType == SendAway ? 0 : int{request.iSinsuIndex});
    const Spirits& own = Of(session);
    const bool isLast = request.iType == LastOne;
    const int wanted = isLast ? own.LastForm : int{request.iSinsuIndex};
    SP_SinSu_Summon answer;
    answer.iType = isLast ? Into : int{request.iType};
    answer.iSelectSinSuID = wanted;
    const bool isFair = answer.iType == Into ? own.Transforms.contains(wanted) && wanted != OwnLook
                                             : answer.iType == Back && own.Form != 0;
    if (!isFair || (isLast && !Spend(*session.Playing, TransformTalisman, 1))) answer.iResult = ENUM_ALL_ERROR_FAILED;
    session.Send(answer);
    if (answer.iResult == SUCCESS) SetForm(server, session, answer.iType == Into ? wanted : 0);
}

void WearLook(GameServer& server, Session& session, const CP_SKIN_EQUIP& request) {
    Spirits& own = Of(session);
    const bool isGuardian = request.i32Type == Guardian;
    SP_SKIN_EQUIP answer;
    answer.i32Type = request.i32Type;
    answer.i32Index = request.i32Index;
    if (request.i32Index == 0 || (isGuardian ? own.Guardians : own.Transforms).contains(request.i32Index))
        (isGuardian ? own.GuardianLook : own.FormLook) = request.i32Index;
    else
        answer.i32Result = isGuardian ? ENUM_ALL_ERROR_EQUIPSKIN_ERROR_SINSU_COLLECT
                                      : ENUM_ALL_ERROR_EQUIPSKIN_ERROR_TRANSFORM_COLLECT;
    session.Send(answer);
    if (isGuardian && own.Summoned != 0) ShowGuardian(server, session);
    if (!isGuardian && own.Form != 0) ShowForm(server, session);
}

// What the next step of its awakening costs and brings; null without one.
const Table::Row* NextAwakening(const GameServer& server, int type, int index, int step) {
    constexpr int Group = 1;
    for (const Table::Row& row : server.world.ClientTable(type == Guardian ? "SinSuInfo" : "TransformInfo").Rows()) {
        if (row.Int(0) != index || step >= MostSteps) continue;
        for (const Table::Row& stat : server.world.ClientTable("AwakeningInfo").Rows())
            if (stat.Int(Group) == row.Int(FirstStep + step)) return &stat;
    }
    return nullptr;
}

void Awaken(GameServer& server, Session& session, const CP_AWAKENING_TRY& request) {
    Spirits& own = Of(session);
    auto& all = request.i32Type == Guardian ? own.Guardians : own.Transforms;
    const auto held = all.find(request.i32Index);
    const Table::Row* next =
        held == all.end() ? nullptr : NextAwakening(server, request.i32Type, held->first, held->second.Step);
    const int price = next ? next->Int(4) : 0;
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
    GiveMeditation(session, next->Int(6));
    if (request.i32Type == Guardian && own.Summoned != 0) ShowGuardian(server, session);
    if (request.i32Type != Guardian && own.Form != 0) ShowForm(server, session);
    CountSpirits(server, session);
}

// A step can also be reached with experience and stones; it may fail, which takes the stones alone.
void Grow(GameServer& server, Session& session, const CP_SINSUGROW& request) {
    enum { Feeds = 1, Rises = 2 };
    enum { Star, Experience, Item, Count, Chance };
    Spirits& own = Of(session);
    const int guardian = request._i32SinsuId, given = request._i32Exp;
    const auto held = own.Guardians.find(guardian);
    const bool canGrow = held != own.Guardians.end() && NextAwakening(server, Guardian, guardian, held->second.Step);
    int result = ENUM_ALL_ERROR_FAILED;
    for (const Table::Row& row : server.world.ClientTable("SinSuGrowInfo").Rows()) {
        if (!canGrow || row.Int(Star) != held->second.Step + 1) continue;
        Held& grown = held->second;
        const int missing = row.Int(Experience) - grown.Exp;
        if (request._i32Type == Feeds && given > 0 && given <= std::min(own.PetExp, missing)) {
            own.PetExp -= given;
            grown.Exp += given;
            result = SUCCESS;
        } else if (request._i32Type == Rises && missing <= 0 &&
                   Spend(*session.Playing, row.Int(Item), row.Int(Count))) {
            if (server.chance.Range(1, 100) <= row.Int(Chance)) grown = {grown.Count, grown.Step + 1};
            result = SUCCESS;
        }
        break;
    }
    SP_SINSUGROW answer = GrowthOf(session, guardian);
    answer._i32Type = request._i32Type;
    session.Send(answer, result);
    if (result != SUCCESS || request._i32Type != Rises || own.Summoned == 0) return;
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
    constexpr int Grade = 1, Experience = 2;
    int stones = 0;
    for (const auto& [index, count] : wanted) {
        stones += count * GradeOf(index);
        for (const Table::Row& row : server.world.ClientTable("SinSuPayBackInfo").Rows())
            if (row.Int(Grade) == GradeOf(index))
                answer._i32RewardPetExp = answer._i32RewardPetExp + count * row.Int(Experience);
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
    auto& all = AllOf(session, type);
    if (!all.try_emplace(index).second) {
        ++all[index].Count;
        return;
    }
    for (const Table::Row& row : Collections(server, type)) {
        bool needsIt = false;
        for (int column = FirstMember; column < AfterMembers; ++column) needsIt |= row.Int(column) == index;
        if (!needsIt || !IsWhole(all, row)) continue;
        SP_SinSu_Collect news;
        news.iSinsuCollectIndex = row.Int(0);
        news.iType = type;
        session.Send(news);
    }
    CountSpirits(server, session);
}
template <int Type>
void Keep(GameServer& server, Session& session, int index) {
    Gain(server, session, Type, index);
    TellCount(session, Type, index);
}
template <int Type>
std::map<int, int> Grades(const GameServer& server) {
    std::map<int, int> grades;
    for (const Table::Row& row : server.world.ClientTable(Type == Guardian ? "SinSuInfo" : "TransformInfo").Rows())
        if (row.Int(0) != OwnLook) grades[row.Int(0)] = GradeOf(row.Int(0));
    return grades;
}
constexpr int Redraws[]{0, 2, 4}; // by type
constexpr RewardType Failures[]{{}, RewardType::Suho, RewardType::Transform};

void Join(GameServer& server, Session& session, const CP_SinSu_Combine& request) {
    constexpr int BestGrade = 6, PointsForGrade = 5;
    const int type = request.iType == Guardian ? Guardian : Transform;
    auto& all = AllOf(session, type);
    const auto heldOf = [&](int index) {
        const auto held = all.find(index);
        return held == all.end() || index == OwnLook ? 0 : held->second.Count;
    };
    const Joining joining =
        JoinFours(server, session, Failures[type], List<int>(request.SinSu_Index.begin(), request.SinSu_Index.end()),
                  GradeOf, [&](int index) { return heldOf(index) - 1; });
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
        std::vector<int> choices;
        for (const auto& [index, each] : grades)
            if (each == grade) choices.push_back(index);
        const int made = choices.at(static_cast<size_t>(server.chance.Range(1, static_cast<int>(choices.size())) - 1));
        answer.iResultSinSu[i] = made;
        Of(session).Points += PointsForGrade * GradeOf(request.SinSu_Index[i * 4]);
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

const Pieces
    guardians({Redraws[Guardian], Failures[Guardian], {401, 502}, Grades<Guardian>, Keep<Guardian>, GachaType::SUHO});
const Pieces transforms(
    {Redraws[Transform], Failures[Transform], {402, 501}, Grades<Transform>, Keep<Transform>, GachaType::TRANSFORM});
const Answers<Summon, Turn, SetQuickSlot, WearLook, Awaken, Grow, TakeApart, Join> answers(Stage::Playing);
const Greeting greeting(Greet);
const EachSecond ending(EndCalls);
} // namespace

std::pair<int, int> LastCalled(Hero& hero) {
    const Spirits& own = hero.Of<Spirits>();
    return {own.LastSummoned, own.LastForm};
}

// The summoned guardian, the worn form and whole collections give stats.
void CountSpirits(GameServer& server, Session& session) {
    struct Kind {
        int Type, Chosen;
        const char* Table;
        int FirstStat;
    };
    constexpr int Group = 1, Stat = 2, Value = 3;
    const Spirits& own = Of(session);
    for (const Kind& kind :
         {Kind{Guardian, own.Summoned, "SinSuInfo", 9}, Kind{Transform, own.Form, "TransformInfo", 6}}) {
        Hero::Gain gain;
        const auto& all = AllOf(session, kind.Type);
        if (const auto used = all.find(kind.Chosen); used != all.end()) {
            for (const Table::Row& row : server.world.ClientTable(kind.Table).Rows()) {
                if (row.Int(0) != kind.Chosen) continue;
                gain.Add(row, kind.FirstStat, 8);
                for (int step = 0; step < used->second.Step; ++step)
                    for (const Table::Row& stat : server.world.ClientTable("AwakeningInfo").Rows())
                        if (stat.Int(Group) == row.Int(FirstStep + step)) gain.Add(stat.Int(Stat), stat.Int(Value));
            }
            AddNature(server, *session.Playing->Self, kind.Type == Guardian, kind.Chosen, gain);
        }
        for (const Table::Row& row : Collections(server, kind.Type))
            if (IsWhole(all, row)) gain.Add(row, AfterMembers, 4);
        if (kind.Type == Guardian) // and those of single grades
            for (const Table::Row& row : server.world.ClientTable("SinSuSujibInfo").Rows())
                if (IsWhole(all, row)) gain.Add(row, AfterMembers, 1);
        SetGain(*session.Playing, server.world, kind.Type == Guardian ? GainOf::Guardians : GainOf::Transforms, gain);
    }
}

// Copies of the old one join those of the new one.
static bool Turn(Hero& hero, bool isGuardian, int from, int to) {
    Spirits& own = hero.Of<Spirits>();
    auto& all = isGuardian ? own.Guardians : own.Transforms;
    int& used = isGuardian ? own.Summoned : own.Form;
    int& last = isGuardian ? own.LastSummoned : own.LastForm;
    int& look = isGuardian ? own.GuardianLook : own.FormLook;
    const auto held = all.find(from);
    if (held == all.end() || to == 0) return false;
    const Held old = held->second;
    all.erase(held);
    Held& changed = all.try_emplace(to, Held{0}).first->second;
    changed = {changed.Count + old.Count, std::max(changed.Step, old.Step), std::max(changed.Exp, old.Exp)};
    if (used == from) used = 0;
    if (last == from) last = to;
    if (look == from) look = 0;
    if (isGuardian) std::ranges::replace(own.QuickSlots, from, to);
    MoveNature(hero, isGuardian, from, to);
    return true;
}
bool HoldsSpirit(Hero& hero, bool isGuardian, int index) {
    Spirits& own = hero.Of<Spirits>();
    return (isGuardian ? own.Guardians : own.Transforms).contains(index);
}
bool ChangeGuardian(Hero& hero, int from, int to) {
    return Turn(hero, true, from, to);
}
bool ChangeTransform(Hero& hero, int from, int to) {
    return Turn(hero, false, from, to);
}

} // namespace Server
