// Calling guardians, wearing transforms, and how others see them; the guardians' slots.
#include "server/growth/Guardians.h"

#include "protocol/ClassMask.h"
#include "protocol/Enums.h"
#include "protocol/KnownNumbers.h"
#include "protocol/SpiritUse.h"
#include "server/Days.h"
#include "server/field/Looks.h"
#include "server/quests/Missions.h"

namespace Server {

using namespace SpiritKind;

// --- How others see them

static int StepSeen(Spirits& own, int type) {
    // The step belongs to the spirit that is seen, which may be another than the one called when a
    // look is worn. It is 0 if the player doesn't hold the one that is seen.
    const auto seen = own.All(type).find(own.CallOf(type).Seen());
    return seen == own.All(type).end() ? 0 : seen->second.Step;
}

// To the player himself and to everybody who sees him.
template <typename News>
static void Show(GameServer& server, Session& session, const News& news) {
    session.Send(news);
    server.FieldOf(session).TellAbout(session.Playing->Id, news);
}

static void ShowForm(GameServer& server, Session& session) {
    const CalledSpirit& call = SpiritsOf(session).TransformCall;
    SP_SinSu_Appear look;
    look.dwOwnerFieldunique = session.Playing->Id;
    look.iType = Transform;
    look.iSinSuID = call.Used;
    look.i32AvatarSkinIndex = call.Look;
    look.i32AvatarSkinAwake = StepSeen(SpiritsOf(session), Transform);
    Looks& looks = session.Playing->Self->Of<Looks>();
    // With OwnLook the player keeps his own body, so no form is noted, though the transform stays
    // called and `Used` still names it.
    looks.Form = call.Look == OwnLook ? 0 : call.Seen();
    looks.FormStep = look.i32AvatarSkinAwake;
    Show(server, session, look);
}
// CallSpirit comes here instead of ShowForm when the transform ends. `Used` is 0 by then, and
// ShowBodyNow has to show what is left once the form is cleared.
static void EndForm(GameServer& server, Session& session) {
    session.Playing->Self->Of<Looks>().Form = 0;
    ShowBodyNow(server, session); // an awakened form goes on
}
// Unlike ShowForm, this is also called when no guardian is left. It then sends the index 0 and
// clears the guardian in Looks, which is how the others learn that he is gone.
static void ShowGuardian(GameServer& server, Session& session) {
    const CalledSpirit& call = SpiritsOf(session).GuardianCall;
    SP_SinSu_Appear_New shown;
    shown.dwOwnerFieldunique = session.Playing->Id;
    shown.iRealIndex = call.Used;
    shown.iSkinIndex = call.Look;
    shown.iSkinAwake = StepSeen(SpiritsOf(session), Guardian);
    Looks& looks = session.Playing->Self->Of<Looks>();
    looks.Guardian = call.Used == 0 ? 0 : call.Seen();
    looks.GuardianStep = shown.iSkinAwake;
    Show(server, session, shown);
}
// Shows again what is already called, for instance after a change of its look. Without the test, a
// player with nothing called would be shown with spirit 0.
void ShowSpirit(GameServer& server, Session& session, int type) {
    if (SpiritsOf(session).CallOf(type).Used == 0) return;
    if (type == Guardian)
        ShowGuardian(server, session);
    else
        ShowForm(server, session);
}

// In the seconds of the server's clock; TellTimeOfSpirit multiplies by 1000 for the client.
constexpr uint32_t CallLasts = Limits::HoursOfCall * Days::Hour;

void TellTimeOfSpirit(const GameServer& server, Session& session, int type) {
    const CalledSpirit& call = SpiritsOf(session).CallOf(type);
    SP_UI_TIME_SETTING news;
    news._i32Type = type == Transform ? news.OfTransform : news.OfGuardian;
    news._i32Index = call.Used;
    // The comparison guards the subtraction: a call whose time is past gets no time at all instead
    // of a difference below zero. With 90 seconds left, 90000 is sent.
    if (call.Used != 0 && call.Until > server.Clock()) news._dwTime = (call.Until - server.Clock()) * 1000;
    session.Send(news);
}
// All calls and dismissals of both sorts end up here; the index 0 sends the spirit away. The
// caller has already tested the right to it and taken the price, so nothing is refused here. The
// new state is stored first, because the functions that show it, tell its time and count its stats
// come after and depend on it.
void CallSpirit(GameServer& server, Session& session, int type, int index) {
    CalledSpirit& call = SpiritsOf(session).CallOf(type);
    // Has to be read before `Used` is overwritten. It separates a new guardian from one whose time
    // is merely renewed.
    const bool isAnother = call.Used != index;
    call.Used = index;
    call.Until = server.Clock() + CallLasts;
    // Kept when the spirit is sent away, so that SpiritCall::LastOne can still find it after its
    // time has run out.
    if (index != 0) call.Last = index;
    if (type == Guardian)
        ShowGuardian(server, session);
    else if (index != 0)
        ShowForm(server, session);
    else
        EndForm(server, session);
    TellTimeOfSpirit(server, session, type);
    CountSpirits(server, session);
    // Renewing the present guardian doesn't count for the mission. Calling the same one after he
    // has gone does, since `Used` was 0 in between.
    if (type == Guardian && index != 0 && isAnother)
        CountMission(*session.Playing, server.world, enum_Achievement_Goal::Guardian_Summon);
}
// Sends spirits away when their time is over. This isn't told as a release by the player, which would also end the
// automatic slots that call them again.
static void EndCalls(GameServer& server, Session& session) {
    // CallSpirit sets `Used` to 0, so each ended call is handled once and the next second passes
    // it over. A call with Until 5000 ends at the first check at which the clock shows 5000 or
    // more.
    for (int type : {Guardian, Transform})
        if (const CalledSpirit& call = SpiritsOf(session).CallOf(type); call.Used != 0 && call.Until <= server.Clock())
            CallSpirit(server, session, type, 0);
}

// --- Calling them

constexpr int OldTalisman = ToInt(MainItemIndex::SinSuSummonBujeog); // the only one that the older windows know

// The rules themselves are in the two WhyNot functions, which give nothing when there is no
// objection. A guardian must only be held. A transform must also be for the player's class, and a
// missing row in the table counts as not being for it. OwnLook is never a transform to turn into,
// even if it is among those held.
bool MayUseSpirit(const GameServer& server, Session& session, int type, int index) {
    const bool isHeld = SpiritsOf(session).All(type).contains(index);
    if (type == Guardian) return !WhyNotUseGuardian({.IsHeld = isHeld});
    const Table::Row* form = SpiritTable(server, type).Find({{"index", index}});
    return !WhyNotUseTransform({.IsHeld = isHeld && index != OwnLook,
                                .IsForClass = form && HasClass(form->Int("jobs"), session.Playing->Self->Job)});
}

// Whether the player gets what he asks for. That is free, but automatic slots, which call the last one again, pay a
// talisman, which is taken here.
static bool PayForCall(const GameServer& server, Session& session, int type, int how, int wanted) {
    // Sending away is granted without conditions. Turning back is only for transforms, and only
    // while one is in use.
    if (how == SpiritCall::Release) return true;
    if (how == SpiritCall::TurnBack) return type == Transform && SpiritsOf(session).TransformCall.Used != 0;
    // Must stay ahead of Spend, or a refused call would still cost a talisman. It also refuses
    // LastOne when the last spirit is no longer usable.
    if (!MayUseSpirit(server, session, type, wanted)) return false;
    if (how != SpiritCall::LastOne) return true;
    if (type == Transform) return Spend(*session.Playing, KnownItem::TransformTalisman, 1);
    // The older talisman is taken only if the newer one couldn't be paid, so a call never costs
    // both.
    return Spend(*session.Playing, KnownItem::GuardianTalisman, 1) || Spend(*session.Playing, OldTalisman, 1);
}
static void Summon(GameServer& server, Session& session, const CP_SINSUSELECT& request) {
    const int how = request.i32Type;
    const CalledSpirit& present = SpiritsOf(session).GuardianCall;
    int wanted = request.i32SinsuIndex;
    // For the last one, the server's own record decides and the index in the request is ignored.
    if (how == SpiritCall::LastOne) wanted = present.Last;
    if (how == SpiritCall::Release) wanted = 0;
    const bool isGranted = PayForCall(server, session, Guardian, how, wanted);
    SP_SINSUSELECT answer;
    answer._i32Result = isGranted ? SUCCESS : ENUM_ALL_ERROR_FAILED;
    // After a refusal the client is told the guardian who is really out, so that its window
    // doesn't keep the one it asked for.
    answer._i32UseSinsuId = isGranted ? wanted : present.Used;
    session.Send(answer);
    if (isGranted) CallSpirit(server, session, Guardian, wanted);
}

// The older windows pay a talisman for each guardian that they call.
static void CallWithTalisman(GameServer& server, Session& session, int guardian) {
    // Guardian 0 means sending away, which is free and needs no test. Otherwise the right to the
    // guardian is tested before the talisman is taken.
    SP_SinSu_Summon answer;
    answer.iType = guardian != 0 ? SpiritCall::Summon : SpiritCall::Release;
    answer.iSelectSinSuID = guardian;
    const bool isGranted =
        guardian == 0 || (MayUseSpirit(server, session, Guardian, guardian) && Spend(*session.Playing, OldTalisman, 1));
    answer.iResult = isGranted ? SUCCESS : ENUM_ALL_ERROR_FAILED;
    session.Send(answer);
    if (!isGranted) return;
    // The same message with which Summon answers, sent in addition to the older answer and only
    // when the call was granted.
    SP_SINSUSELECT summoned;
    summoned._i32UseSinsuId = guardian;
    session.Send(summoned);
    CallSpirit(server, session, Guardian, guardian);
}

// Transforms the player. The older windows also call guardians by this request.
static void Turn(GameServer& server, Session& session, const CP_SinSu_Summon& request) {
    using namespace SpiritCall;
    const int how = request.iType;
    // Both of these concern guardians, so they leave before anything touches the transform. Ending
    // a transform is TurnBack, not Release.
    if (how == SpiritCall::Summon) return CallWithTalisman(server, session, request.iSinsuIndex);
    if (how == Release) return CallWithTalisman(server, session, 0);
    const int wanted = how == LastOne ? SpiritsOf(session).TransformCall.Last : int{request.iSinsuIndex};
    const bool isGranted = PayForCall(server, session, Transform, how, wanted);
    SP_SinSu_Summon answer;
    answer.iResult = isGranted ? SUCCESS : ENUM_ALL_ERROR_FAILED;
    answer.iType = how == TurnBack ? TurnBack : TurnInto;
    answer.iSelectSinSuID = wanted;
    session.Send(answer);
    // Turning back is a call of the index 0; all else calls the transform that PayForCall has just
    // granted.
    if (isGranted) CallSpirit(server, session, Transform, how == TurnBack ? 0 : wanted);
}

static void WearLook(GameServer& server, Session& session, const CP_SKIN_EQUIP& request) {
    const int type = request.i32Type == Guardian ? Guardian : Transform;
    SP_SKIN_EQUIP answer;
    answer.i32Type = request.i32Type;
    answer.i32Index = request.i32Index;
    const int look = request.i32Index;
    // OwnLook needs its own test because MayUseSpirit refuses it for transforms. It must still be
    // among the spirits held, as the next condition demands; only look 0, which takes the look
    // off, needs nothing.
    const bool mayWear = look == OwnLook || MayUseSpirit(server, session, type, look);
    if (look == 0 || (mayWear && SpiritsOf(session).All(type).contains(look)))
        SpiritsOf(session).CallOf(type).Look = look;
    else
        answer.i32Result = type == Guardian ? ENUM_ALL_ERROR_EQUIPSKIN_ERROR_SINSU_COLLECT
                                            : ENUM_ALL_ERROR_EQUIPSKIN_ERROR_TRANSFORM_COLLECT;
    session.Send(answer);
    // Also done after a refusal. The stored look is then unchanged, so the client gets the valid
    // one again.
    ShowSpirit(server, session, type);
}

// --- Quick slots

void TellGuardianQuickSlots(Session& session) {
    SP_SinSu_QuickSlot slots;
    for (int i = 0; i < slots.iQuickSinsuList.Count(); i++)
        slots.iQuickSinsuList[i] = SpiritsOf(session).QuickSlots[static_cast<size_t>(i)];
    session.Send(slots);
}
static void SetQuickSlot(GameServer&, Session& session, const CP_SinSu_QuickSlot& request) {
    Spirits& own = SpiritsOf(session);
    // The client counts the slots from 1, so its slot 1 is index 0 here. A 0 from the client
    // becomes -1 and is refused below.
    const int slot = request.iSlotIndex - 1;
    // Any type but Put empties all the slots at once, whichever slot the request names.
    if (request.iType != SpiritPlace::Put)
        own.QuickSlots = {};
    else if (slot >= 0 && slot < static_cast<int>(own.QuickSlots.size()) && own.Guardians.contains(request.iSinsuIndex))
        own.QuickSlots[static_cast<size_t>(slot)] = request.iSinsuIndex;
    // The whole list goes back even if nothing was stored, so the client always shows what the
    // server holds.
    TellGuardianQuickSlots(session);
}

// --- The guardians' slots, which open with the character's level

// The level for each slot: the summoned guardian's, two more main slots, two others.
constexpr int SlotOpensAt[]{1, 20, 40, 10, 30};
// TellGuardianSlots sends one level for each entry, and Place looks up the entry after a
// guardian's own index, so the list must grow together with the slots.
static_assert(std::ssize(SlotOpensAt) == Limits::MainGuardians + Limits::OtherGuardians);
struct SlotsTold {
    static constexpr Lasts Kept = Lasts::UntilSignIn;
    int Level = 0;
};

void TellGuardianSlots(Session& session, int result) {
    const int level = session.Playing->Self->Level;
    // Noted here so that OpenSlots doesn't send the same slots again a second later.
    session.Playing->Self->Of<SlotsTold>().Level = level;
    SP_SINSUSOKET slots;
    slots._i32Result = result;
    // An open slot is sent as 0, a closed one as the level that opens it. At level 25 the five
    // values are 0, 0, 40, 0, 30.
    for (int i = 0; i < std::ssize(SlotOpensAt); i++)
        slots._i32ArrLevel[i] = level >= SlotOpensAt[i] ? 0 : SlotOpensAt[i];
    // `Placed` has no entry for the summoned guardian, so its first entry belongs to the second of
    // the levels.
    std::ranges::copy(SpiritsOf(session).Placed, slots._i32ArrSinsuId.begin());
    session.Send(slots);
}
static void OpenSlots(GameServer&, Session& session) {
    Hero& hero = *session.Playing->Self;
    const auto open = [](int level) {
        return std::ranges::count_if(SlotOpensAt, [level](int opens) { return level >= opens; });
    };
    if (int& told = hero.Of<SlotsTold>().Level; told != hero.Level) {
        // Only a change in the number of open slots is worth a message. From level 19 to 20 it
        // goes from 2 to 3 and is sent; from 20 to 25 it stays at 3 and just the level is noted.
        if (open(told) != open(hero.Level)) TellGuardianSlots(session);
        told = hero.Level;
    }
}
static void Place(GameServer& server, Session& session, const CP_SINSUSOKET& request) {
    Spirits& own = SpiritsOf(session);
    std::set<int> placed;
    int result = SUCCESS;
    // The list is taken as a whole or not at all: one closed slot, repeated guardian or unusable
    // guardian refuses it, and the old places remain. Zeros are skipped, so several slots may be
    // empty.
    for (int i = 0; i < std::ssize(own.Placed); i++) {
        const int guardian = request._i32ArrSinsuId[i];
        if (guardian == 0) continue;
        // One further on, because the first level is for the summoned guardian, who isn't in this
        // list. Index 0 opens at level 20, index 2 at level 10.
        const bool isOpen = session.Playing->Self->Level >= SlotOpensAt[i + 1];
        const bool isFirst = placed.insert(guardian).second; // none can be in two slots
        if (!isOpen || !isFirst || !MayUseSpirit(server, session, Guardian, guardian)) result = ENUM_ALL_ERROR_FAILED;
    }
    // The zeros are copied as well, which is how a guardian is taken out of his slot.
    if (result == SUCCESS) std::copy_n(request._i32ArrSinsuId.begin(), own.Placed.size(), own.Placed.begin());
    TellGuardianSlots(session, result);
    CountSpirits(server, session);
}

static const Answers<Summon, Turn, SetQuickSlot, Place, WearLook> callsOfSpirits(Stage::Playing);
// Neither the end of a call nor a new level is announced to this code; both are found by looking
// once a second.
static const EachSecond ending(EndCalls), opening(OpenSlots);

} // namespace Server
