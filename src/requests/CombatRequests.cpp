/*
 * Builds the packets for blows, skills, revival and fights between players, and keeps what their
 * answers leave out. Attack either picks an item up or passes the target through TryFails and
 * WhyNotStrike to Strike, which sends the blow and starts two timed routines: one gives up waiting
 * for the answer, the other may send a knockback after the blow. Attacks, knockbacks and the PK
 * mode go straight to networkMain, while the other menu requests pass through Requests::Send, many
 * with a UILock. SetPKMsg remembers its texts until the answer comes, so it refuses a second
 * change before then.
 */
#include "requests/CombatRequests.h"

#include "engine/DateTime.h"
#include "engine/Numbers.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/rules/AttackRules.h"
#include "game/rules/RideRules.h"
#include "game/texts/Words.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "net/Requests.h"
#include "protocol/Combat.h"
#include "protocol/FightWords.h"
#include "protocol/Quests.h"
#include "requests/MustWaitFor.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "world/PC.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

// --- Attacks

// While the answer to an attack is missing, the player can't act. After ten seconds he can act again.
static Routine ForgetAttack() {
    co_await RealSeconds(10);
    // Frees the player just as a real answer would. Strike stops this routine and starts it anew
    // with each blow, so the ten seconds count from the latest one.
    Game().playerControl->AttackAnswered();
}

// Whether this try to strike fails: then it's made again after a moment. Tells the player what he can do about it.
static bool TryFails(PC& own, const Clickable& target) {
    // The first obstacle found is the one reported: an outgrown dummy, then states, then weight
    // and room. A held character with a full bag is therefore logged only as held.
    GameMain& game = Game();
    std::string reason; // for the log
    if (AttackRules::HasOutgrown(target)) {
        ToastWords("SYSTEM.CANT.USE.BASIC.TRANINGWOOD");
        reason = "the dummy is for beginners";
    } else if (const int states = own.StatesAgainstBlows(); states != 0) {
        reason = fmt::format("held by the states {}", states);
    } else if (const bool canCarry = game.CheckInvenWeight(ItemRules::ToFight), hasRoom = game.CheckInvenCnt();
               !canCarry || !hasRoom) {
        // Both checks run before the condition is tested, so the log shows the two results even
        // when the first alone already stops the blow.
        reason = fmt::format("StandType : {} / CheckInvenWeight() : {} / CheckInvenCnt(){}", EnumName(own.standType()),
                             ToText(canCarry), ToText(hasRoom));
    } else {
        return false;
    }
    // Reached by each of the failures above, but not by a try that succeeds, which has returned
    // false already.
    own.OnAttackTryFailed("AttackTryFailed : " + reason);
    return true;
}
// Why the own character mustn't strike this target, or not now, as the key of a message; null if it may.
static const char* WhyNotStrike(const Clickable& target) {
    // The general rules come first, so a rider facing a forbidden target hears about the target
    // and not about his mount.
    if (const char* refusal = AttackRules::WhyNot(target, AttackWay::Blow)) return refusal;
    return MustGetOffToFight() ? "NetworkMain.Attack.445.68" : nullptr;
}

void CombatRequests::Attack(const Ref<Clickable>& target) {
    GameMain& game = Game();
    // Items are dealt with before anything else, because none of the checks for blows apply to
    // them. Without room in the bag no pickup is sent, and the player's states are cleared
    // instead.
    if (target->myType == CharacterType::FIELDITEM) {
        if (game.CheckInvenCnt()) return game.networkMain->SendFieldItemPickup(target->unique);
        return game.playerControl->AllStateClear();
    }
    PC& own = *OwnCharacter();
    // Must come before the refusals below: a failed try is repeated later, while a refusal ends
    // the attack with a message. In both cases Strike isn't reached, so no wait for an answer
    // begins.
    if (TryFails(own, *target)) return;
    // This ends the attack: the player chooses another target, or gets off his mount.
    if (const char* refusal = WhyNotStrike(*target)) return ToastWords(refusal);
    Strike(own, target->unique);
}

// Expects that Attack has already checked the target, and checks nothing itself. Takes the
// target's number and not the object, since the knockback needs it half a second later, when the
// object may be gone.
void CombatRequests::Strike(PC& own, uint32_t target) {
    GameMain& game = Game();
    Log::Info("CP_ATTACK 공격함 ");
    own.Count(own.counters.cp_AttackCount);
    game.playerControl->AttackSent();
    CP_Attack packet;
    packet.dwFieldUnique = target;
    game.networkMain->SendPacket(packet);
    game.networkMain->Stop(AttackForgotten); // the time of an earlier attack doesn't count for this one
    game.networkMain->Start(AttackForgotten, ForgetAttack());

    // The stamp is a deadline in server time. With a stamp of 1000, a blow at 998 knocks back, and
    // one at 1000 doesn't. It's set to 0 before the routine starts, so one stamp serves a single
    // blow; a stamp that has run out may stay, since it fails this test anyway.
    if (TimeStampKnockback > game.GetTImestampNowRealTime()) {
        TimeStampKnockback = 0;
        if (KnowBackRoutine.IsRunning()) Log::Error("KnowBackRoutine is still alive");
        game.networkMain->Start(KnowBackRoutine, KnockBackFire(target));
    }
}

void CombatRequests::SendRequestNPCHP(uint32_t fieldUnique) {
    CP_ClickNPC packet;
    packet.dwFieldUnique = fieldUnique;
    Log::Info("CM_CLICKNPC : {}", fieldUnique);
    Game().networkMain->SendPacket(packet);
}

void CombatRequests::StopKnowBack() {
    // Works only during the half second in which KnockBackFire waits. Strike has used up the stamp
    // by then, so a cancelled knockback isn't made up for by the next blow. A stamp that no blow
    // has used yet stays valid.
    Game().networkMain->Stop(KnowBackRoutine);
}

// --- Skills and buffs

void CombatRequests::SkillLearn(int index) {
    CP_Skill_Learn packet;
    packet.iSkillID = index;
    Requests::Send(packet, UILock::SkillLearn, "CM_SKILL_LEARN : {}", index);
}

// afterLevel goes into the packet as it is, whether it's a real level or the marker
// OneMoreByStone, so callers must not do sums with it before they know which one they hold.
void CombatRequests::SkillUpgrade(int index, int afterLevel) {
    CP_Skill_Upgrade2 packet;
    packet.iSkillID = index;
    packet.iUpgradeSkillLevel = afterLevel;
    Requests::Send(packet, UILock::SkillUpgrade, "CM_SKILL_UPGRADE2 : {} / {}", index, afterLevel);
}

// The newer request names no item, so the server takes the usual stone. The older one names what the player has chosen.
void CombatRequests::SkillUpgradeWith(int index, uint64_t item) {
    // The chosen item may have left the bag since the player picked it. Then, as with the stone
    // that the server takes unasked, naming it is no use and the newer request does the job.
    const bool isGone = !Game().inventoryItems_New.Contains(item);
    if (isGone || item == TextDataHolder::GetTextData_SKillInfo().StoneTakenUnasked(index))
        return SkillUpgrade(index, CP_Skill_Upgrade2::OneMoreByStone);
    CP_Skill_Upgrade packet;
    packet.iSkillID = index;
    packet.ui64StornUnique = item;
    // Sent without a lock, because a lock tied to this packet would wait for an answer of its own.
    // The wait is set up by hand for the newer request's answer, and only if the packet went out;
    // otherwise nothing would come to end it.
    if (Requests::Send(packet, sizeof packet, Requests::NoLock))
        Requests::Await(PROTOCOL::CM_SKILL_UPGRADE2, UILock::SkillUpgrade); // both requests have the same answer
}

void CombatRequests::SkillGrowUp(int index, int useExp) {
    CP_SKILL_EXP_UP packet;
    packet.i32SkillID = index;
    packet.i32SkillExp = useExp;
    Requests::Send(packet, UILock::SkillExpUp, "CM_SKILL_EXP_UP : {} / {}", index, useExp);
}

void CombatRequests::SkillReset(int index) {
    CP_SKILL_PROFICIENCY_RESET packet;
    packet.i32SkillID = index;
    Requests::Send(packet, UILock::SkillProficiencyReset, "CM_SKILL_PROFICIENCY_RESET : {}", index);
}

// Uses the same packet as SendSkill but makes none of its checks. KnockBackFire, which calls it,
// has only made sure that the target is still there and alive.
void CombatRequests::SendKnockBack(uint32_t SkillIndex, uint32_t Target) {
    CP_Skill packet;
    packet.iSkillIndex = SkillIndex;
    packet.dwFieldUnique = Target;
    Log::Info("CM_SKILL KnockBack: 19 ({}) / {} / {}", SkillIndex, Target, Clock::GameTime());
    Game().networkMain->SendPacket(packet);
}

void CombatRequests::SendSelectSkillPreSet(int iPreset, int iType) {
    CP_SKILL_SET packet;
    packet._iPreset = iPreset;
    packet._iType = iType;
    Requests::Send(packet, UILock::RegistQuickSlot);
}

void CombatRequests::NpcBuff(int id, uint32_t fieldUnique) {
    CP_Npc_Buff packet;
    packet.iNpcID = id;
    packet.dwFieldUnique = fieldUnique;
    Requests::Send(packet, UILock::NpcBuff, "CM_NPC_BUFF : ");
}

// --- Back to life

void CombatRequests::Resurrection(int type) {
    CP_Resurrection packet;
    packet.iType = type;
    Requests::Send(packet, UILock::Resurrection, "CM_RESURRECTION : ");
}

// --- Fights between players

void CombatRequests::SavePkSetting() {
    // Asks for the opposite of the mode the game holds now. AskPkMode doesn't change that mode
    // itself, so a second call before it has changed asks for the same thing again and doesn't
    // toggle back.
    AskPkMode(!Game().bPkMode());
}

void CombatRequests::AskPkMode(bool on) {
    GameMain& game = Game();
    // Only switching on stops the automatic quest. The request is sent afterwards all the same.
    if (on && game.bautoQuest) {
        game.StopAutoQuest();
        ToastWords("UI.AUTO.QUEST.PROCESS.MSG.6");
    }
    // On such a map, the server doesn't switch the mode off.
    const std::shared_ptr<MapInfo> map = on ? nullptr : game.mapManage->GetMapInfo(game.MyMapIndex);
    // Only a message: the request still goes out, and the decision is left to the server.
    if (map && map->MapType == enum_MapType::LawnesslessDungeon) ToastWords("UI.DUNGEON.ANARCHY.CANNOT_PK_OFF");
    Log::Info("CP_PK_MODE : Try {}", on ? "On" : "Off");
    CP_PK_MODE packet;
    packet.i32Mode = on ? 1 : 0;
    game.networkMain->SendPacket(packet);
}

void CombatRequests::GetKillingBookList(uint32_t iPage) {
    CP_KillingBook_List packet;
    packet.i32Page = iPage;
    Requests::Send(packet, UILock::GetKillingBookList, "CM_KILLINGBOOK_LIST : ");
}

bool CombatRequests::SetPKMsg(bool bOnOff_Msg, bool bOnOff_Win, bool bOnOff_Lose, const std::string& strWinMsg,
                              const std::string& strLoseMsg, const std::string& strMonkeyMsg) {
    // The answer doesn't say for which texts it is.
    if (MustWaitFor(CP_KillingBook_Msg::ProtocolId)) return false;
    strModifyKillingWinMsg = strWinMsg;
    strModifyKillingLoseMsg = strLoseMsg;
    strModifyKillingMonkeyMsg = strMonkeyMsg;
    // bOnOff_Msg is the main switch over the other two. With it off, win and lose both count as
    // off, whatever they say; with it on, win true and lose false give Of(true, false). The packet
    // gets this same value, so what is kept and what is sent can't differ.
    uModifyOnOff = FightWords::Of(bOnOff_Msg && bOnOff_Win, bOnOff_Msg && bOnOff_Lose);
    CP_KillingBook_Msg packet;
    packet.m_dwMsgOnOff = uModifyOnOff;
    packet.strWinMsg = strWinMsg;
    packet.strLoseMsg = strLoseMsg;
    packet.strMonkeyMsg = strMonkeyMsg;
    return Requests::Send(packet, UILock::SetPKMsg, "CM_KILLING_MSG : {} / {} / {}", strWinMsg, strLoseMsg,
                          strMonkeyMsg);
}

void CombatRequests::KillingRevenge(int Type, uint32_t uTimeStemp, uint32_t CharUnique) {
    CP_Revenge packet;
    packet._i32Type = Type;
    // The time and the other player's number together tell the server which past fight is meant.
    // The current time, below, is only for the log.
    packet._ui32RecordTimestamp = uTimeStemp;
    packet._ui32RecordCharUnique = CharUnique;
    DateTime now = Game().LocalNow();
    Requests::Send(packet, UILock::KillingRevenge, "CM_REVENGE : {} / {}  /  {} / {}", Type, uTimeStemp, CharUnique,
                   FormatDate(now, "yyyy/MM/dd hh:mm:ss").value_or(""));
}

void CombatRequests::GetWorldChaosList(int Page) {
    CP_WORLD_HAKSALLIST packet;
    // Pages start at 1 here, but at 0 in GetKillingBookList, so a page number can't be passed from
    // one list to the other unchanged.
    packet._i32Page = Page;
    Requests::Send(packet, Requests::NoLock, "CP_WORLD_HAKSALLIST : {}", Page);
}

void CombatRequests::GetMapChaosList(int map) {
    CP_MAP_HAKSALLIST packet;
    packet._i32MapIndex = map;
    Requests::Send(packet, Requests::NoLock, "CP_MAP_HAKSALLIST : {}", map);
}

void CombatRequests::WarpToChaos(uint32_t unique) {
    CP_MAP_KWANGSAL_WARP packet;
    packet._i32TargetUnique = unique;
    Requests::Send(packet, UILock::UIWarp, "CP_MAP_KWANGSAL_WARP : ");
}

void CombatRequests::SendVillainList() {
    Requests::Send(CP_VILLAIN_RANK_LIST(), UILock::VillainList, "CM_VILLAIN_RANK_LIST  : ");
}

void CombatRequests::SendVillainWarp(uint32_t VillainCharunique) {
    Log::Info("CM_VILLAIN_WARP  : ");
    CP_VILLAIN_WARP packet;
    packet._dwCharunique = VillainCharunique;
    Requests::Send(packet, UILock::VillainWarp);
}

Routine CombatRequests::KnockBackFire(uint32_t target) {
    co_await Seconds(0.5f); // until the blow is seen to land
    // Looked up only after the wait, because the target may have vanished or died meanwhile. An
    // entry with an empty reference counts as vanished. In either case nothing is sent, and the
    // log tells the two apart.
    const Ref<Clickable>* found = Game()._FieldObjectManage->liveFieldDic.Find(target);
    if (!found || !*found)
        Log::Info("CM_SKILL KnockBack: Target disappeared  ({})  ", target);
    else if ((*found)->deadOrAlive == DeadOrAlive::DEAD)
        Log::Info("CM_SKILL KnockBack: Target is already dead (not bug)  ({})  ", target);
    else
        Game().networkMain->SendKnockBack(CP_Skill::KnockBack, target);
}
