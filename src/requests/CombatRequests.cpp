#include "requests/CombatRequests.h"

#include "engine/DateTime.h"
#include "engine/Numbers.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/rules/AttackRules.h"
#include "game/texts/Words.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "net/Requests.h"
#include "protocol/Castles.h"
#include "protocol/Combat.h"
#include "protocol/FightWords.h"
#include "protocol/Quests.h"
#include "requests/FightTexts.h"
#include "requests/MustWaitFor.h"
#include "requests/NetworkMain.h"
#include "world/PC.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

// --- Attacks

// While the answer to an attack is missing, the player can't act. After ten seconds he can act again.
static Routine ForgetAttack(int attack) {
    co_await RealSeconds(10);
    const Ref<PC> own = Game()._FieldObjectManage->myPC;
    if (own && own->cp_AttackCount == attack) Game().playerControl->networkLock = false;
}

// Lets the own character react as after any failed attack.
static void FailToAttack(PC& own, const std::string& message) {
    Log::Info(message);
    own.OnAttackTryFailed(message);
}

// These two check whether something keeps the own character from attacking. If so, they tell or log it, end the attack
// and return true.
static bool FailIfUnable(PC& own, const Clickable& target) {
    const bool hasOutgrown = AttackRules::HasOutgrown(target);
    const int reason = own.WhyNotAttack();
    if (hasOutgrown)
        ToastWords("SYSTEM.CANT.USE.BASIC.TRANINGWOOD");
    else if (reason != 0)
        Log::Info("공격 불가능 상태 {}", reason);
    else
        return false;
    FailToAttack(
        own, fmt::format("AttackTryFailed : GameMain.instance._FieldObjectManage.GetMyPC().WhyNotAttack() {}", reason));
    return true;
}
static bool FailIfRidingOrLaden(PC& own) {
    const bool canCarry = Game().CheckInvenWeight(0), hasRoom = Game().CheckInvenCnt();
    const bool isOnFoot = own.standType == PCStandType::Normal;
    if (isOnFoot && canCarry && hasRoom) return false;
    const std::string state = fmt::format("{} / CheckInvenWeight() : {} / CheckInvenCnt(){}", EnumName(own.standType),
                                          ToText(canCarry), ToText(hasRoom));
    if (isOnFoot) {
        FailToAttack(own, "AttackTryFailed : StandType : " + state);
    } else { // not a failed attack: the character will try again
        Log::Error("AttackTryFailed : OnHorse : StandType : {}", state);
        Log::Info("CM_ATTACK lock ==========================================================");
    }
    return true;
}

void CombatRequests::Attack(const Ref<Clickable>& target) {
    GameMain& game = Game();
    if (target->myType == CharacterType::FIELDITEM) {
        if (game.CheckInvenCnt()) return game.networkMain->SendFieldItemPickup(target->unique);
        return game.playerControl->AllStateClear();
    }
    const Ref<PC> me = game._FieldObjectManage->GetMyPC();
    if (FailIfUnable(*me, *target) || FailIfRidingOrLaden(*me)) return;
    if (const char* refusal = AttackRules::WhyNot(*target, AttackWay::Blow)) return ToastWords(refusal);
    if (me->IsHorse()) return ToastWords("NetworkMain.Attack.445.68");

    Log::Info("CP_ATTACK 공격함 ");
    me->Count(me->cp_AttackCount);
    game.playerControl->networkLock = true;
    CP_Attack packet;
    packet.dwFieldUnique = target->unique;
    Game().networkMain->SendPacket(packet);
    Game().networkMain->Start(ForgetAttack(me->cp_AttackCount));

    if (TimeStampKnockback > game.GetTImestampNowRealTime()) {
        TimeStampKnockback = 0;
        if (KnowBackRoutine) Log::Error("KnowBackRoutine is still alive");
        Game().networkMain->Start(KnowBackRoutine, KnockBackFire(target->unique));
    }
}

void CombatRequests::SendRequestNPCHP(uint32_t fieldUnique) {
    CP_ClickNPC packet;
    packet.dwFieldUnique = fieldUnique;
    Log::Info("CM_CLICKNPC : {}", fieldUnique);
    Game().networkMain->SendPacket(packet);
}

void CombatRequests::StopKnowBack() {
    Game().networkMain->Stop(KnowBackRoutine);
    KnowBackRoutine = nullptr;
}

// --- Skills and buffs

void CombatRequests::SkillLearn(int index) {
    CP_Skill_Learn packet;
    packet.iSkillID = index;
    Requests::Send(packet, UILock::SkillLearn, "CM_SKILL_LEARN : {}", index);
}

void CombatRequests::SkillUpgrade(int index, int afterLevel) {
    CP_Skill_Upgrade2 packet;
    packet.iSkillID = index;
    packet.iUpgradeSkillLevel = afterLevel;
    Requests::Send(packet, UILock::SkillUpgrade, "CM_SKILL_UPGRADE2 : {} / {}", index, afterLevel);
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
    CP_PK_MODE packet;
    if (Game().bPkMode()) {
        auto map = Game().mapManage->GetMapInfo(Game().MyMapIndex);
        // On such a map, the server doesn't switch the mode off.
        if (map && map->MapType == enum_MapType::LawnesslessDungeon) ToastWords("UI.DUNGEON.ANARCHY.CANNOT_PK_OFF");
        Log::Info("CP_PK_MODE : Try Off");
    } else {
        packet.i32Mode = 1;
        Log::Info("CP_PK_MODE : Try On");
        if (Game().bautoQuest) {
            Game().StopAutoQuest();
            ToastWords("UI.AUTO.QUEST.PROCESS.MSG.6");
        }
    }
    Game().networkMain->SendPacket(packet);
}

void CombatRequests::GetKillingBookList(uint32_t iPage) {
    CP_KillingBook_List packet;
    packet.i32Page = iPage;
    Requests::Send(packet, UILock::GetKillingBookList, "CM_KILLINGBOOK_LIST : ");
}

bool CombatRequests::SetPKMsg(bool bOnOff_Msg, const std::string& strWinMsg, const std::string& strLoseMsg,
                              const std::string& strMonkeyMsg) {
    return SendFightWords(bOnOff_Msg ? 0 : FightWords::AllOff, strWinMsg, strLoseMsg, strMonkeyMsg);
}

void CombatRequests::KillingRevenge(int Type, uint32_t uTimeStemp, uint32_t CharUnique) {
    CP_Revenge packet;
    packet._i32Type = Type;
    packet._ui32RecordTimestamp = uTimeStemp;
    packet._ui32RecordCharUnique = CharUnique;
    DateTime now = Game().LocalNow();
    Requests::Send(packet, UILock::KillingRevenge, "CM_REVENGE : {} / {}  /  {} / {}", Type, uTimeStemp, CharUnique,
                   FormatDate(now, "yyyy/MM/dd hh:mm:ss").value_or(""));
}

void CombatRequests::GetWorldChaosList(int Page) {
    CP_WORLD_HAKSALLIST packet;
    packet._i32Page = Page;
    Requests::SendUnlocked(packet, "CP_WORLD_HAKSALLIST : {}", Page);
}

void CombatRequests::GetMapChaosList(int map) {
    CP_MAP_HAKSALLIST packet;
    packet._i32MapIndex = map;
    Requests::SendUnlocked(packet, "CP_MAP_HAKSALLIST : {}", map);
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
    co_await Seconds(0.5f);
    const Ref<Clickable>* found = Game()._FieldObjectManage->liveFieldDic.Find(target);
    if (!found || !*found)
        Log::Info("CM_SKILL KnockBack: Target disappeared  ({})  ", target);
    else if ((*found)->deadOrAlive == DeadOrAlive::DEAD)
        Log::Info("CM_SKILL KnockBack: Target is already dead (not bug)  ({})  ", target);
    else
        Game().networkMain->SendKnockBack(CP_Skill::KnockBack, target);
    KnowBackRoutine = nullptr;
}
