/*
 * Runs a loop that, about four times a second, uses for the player what he has made automatic.
 * AutoStart launches it; a pass first brings back skills that a curse had paused, then sees to
 * potions and energy, and at last goes through the quick slots, items before skills. The slots'
 * iAutoUse is the shared state: PauseSkills and ResumeSkills change it, AutoItem and AutoSkills
 * read it. SkillCheck stands outside the loop and picks an automatic skill to strike with.
 */
#include "world/auto/AutoManager.h"

#include "engine/Clock.h"
#include "game/GameMain.h"
#include "game/Settings.h"
#include "game/items/ItemLiveData_New.h"
#include "game/player/PlayData.h"
#include "game/records/CastleRecords.h"
#include "game/records/Skills.h"
#include "game/rules/HeldSkills.h"
#include "game/rules/TargetRules.h"
#include "game/texts/Words.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "net/Requests.h"
#include "protocol/Items.h"
#include "protocol/KnownNumbers.h"
#include "protocol/SkillBars.h"
#include "protocol/enums/BagActions.h"
#include "protocol/enums/GrowthActions.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "world/PC.h"
#include "world/auto/AutoPlay.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(AutoManager, Component, FIELDS(), ACTIONS())

constinit Handlers<int> AutoManager::AutoUseChanged, AutoManager::SkillCast;

namespace {
constexpr float CheckSeconds = 0.25f, SummonSeconds = 10;
constexpr auto Guardian = ItemDetailType::Sinsu_Charm, Transformation = ItemDetailType::TransForm_Charm;

// The item of an automatic slot; null for other slots.
std::shared_ptr<ItemLiveData_New> AutoItem(const std::shared_ptr<QuickSlot_Info>& slot) {
    if (!slot || slot->iAutoUse == 0 || slot->iType != SlotContent::Item || slot->dwItem_Unique == 0) return nullptr;
    return Game().inventoryItems_New.Get(slot->dwItem_Unique);
}

const _TextData_ItemInfo_New* RowOf(const ItemLiveData_New& item) {
    return TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New.Get(item.index);
}

// The row of a skill; null while it cools down or needs more energy than there is.
const _TextData_SKillInfo_New* ReadyRow(int skill) {
    // The skill noted in i32_ToBeUsedAtkSID counts as not ready, for UseSlots as for SkillCheck,
    // so it isn't picked a second time.
    if (skill == 0 || skill == Game().i32_ToBeUsedAtkSID) return nullptr;
    const _TextData_SKillInfo_New* row = HeldSkills::RaisedRow(skill);
    const bool isReady = row && Game().SkillCoolCheck(row->iSkill_Index) && row->HasEnergy();
    return isReady ? row : nullptr;
}
} // namespace

// --- The check that runs from the start of the map on

void AutoManager::AutoStart() {
    SetMainHpItemUnique();
    SetMainMpItemUnique();
    // A second call ends the earlier loop first; otherwise two of them would check side by side.
    Stop(CoAutoStart);
    Start(CoAutoStart, _AutoStart());
    SetAutoPlay();
}

Routine AutoManager::_AutoStart() {
    for (;;) {
        co_await Seconds(CheckSeconds);
        const PlayerControl& control = *Game().playerControl;
        const bool isLocked =
            std::ranges::any_of(Requests::Reasons(), [](UILock reason) { return reason != UILock::None; });
        // Even then the check isn't left out, but only comes one frame later: whatever it uses has conditions of its
        // own.
        if (control.IsLock() || control.IsStun() || isLocked || Game().IsPause()) co_await NextFrame();
        const Ref<PC> own = OwnCharacter();
        // What follows uses OwnCharacter() without asking again whether there is one, so without a
        // living character the loop goes back to its wait.
        if (!own || own->deadOrAlive != DeadOrAlive::ALIVE) continue;
        // The server doesn't answer while a map loads.
        if (Game().networkMain->currentOrder == ProcessOrder::mapLoad) continue;
        // This comes before the warning and the slots: AutoSkills() leaves paused skills out, so
        // WarnOfEmptyEnergy could stay silent and nothing would be cast from their places in this
        // pass.
        if (!paused.Empty() && !own->HasDebuff(e_StateModifiers::Curse)) ResumeSkills();
        DrinkWhenLow();
        WarnOfEmptyEnergy();
        QuickSlotAuto();
    }
}

void AutoManager::SetAutoPlay() {
    Game().autoPlay->manner = Settings::Convenience_MannerMode.IsOn();
    Game().autoPlay->pickUpItem = true;
}

// --- Quick slots

void AutoManager::QuickSlotAuto() {
    UseSlots(Game().bvillagebuff);
}

void AutoManager::BujeogAndQuickSlotAuto() {
    UseSlots(true);
}

void AutoManager::UseSlots(bool buffsInVillages) {
    GameMain& game = Game();
    for (int number : game.quickSlotItem.Keys())
        if (const auto item = AutoItem(game.quickSlotItem.Get(number))) UseItem(*item, buffsInVillages);

    for (const auto& [place, skill] : AutoSkills()) {
        // The row is fetched only when the skill's turn comes, so that cooldown and energy are
        // judged after the casts before it. SkillCast gets the place, not the skill, and only if
        // CastByItself agreed.
        const _TextData_SKillInfo_New* row = ReadyRow(skill);
        const bool isCast = row && IsForHere(*row, buffsInVillages) && game.playerControl->CastByItself(skill);
        if (isCast) SkillCast.Fire(place);
    }
}

auto AutoManager::AutoSkills() -> List<AutoSkill> {
    // Places below FirstPlace count whichever page is chosen; of the others only those on the
    // chosen page do. If FirstPlace were 10, with 5 places on a page, page 2 would run from 20 to
    // 24. The result keeps the order of quickSlotItem, which decides what SkillCheck finds first.
    const int page = SkillBars::FirstPlace + Game().selectedQuickSlot_Skill * SkillBars::PlacesOnPage;
    List<AutoSkill> skills;
    for (const auto& [place, slot] : Game().quickSlotItem) {
        const bool isInUse = place < SkillBars::FirstPlace || (place >= page && place < page + SkillBars::PlacesOnPage);
        if (isInUse && slot && slot->iType == SlotContent::Skill && slot->iAutoUse != 0)
            skills.Add({place, slot->iIndex});
    }
    return skills;
}

void AutoManager::SetAutoUse(int place, int type) {
    const auto slot = Game().quickSlotItem.Get(place);
    if (!slot) return;
    slot->iAutoUse = type;
    AutoUseChanged.Fire(place);
}

// The server isn't told of this, so the skills are automatic again after the curse.
void AutoManager::PauseSkills() {
    // Places that are paused already are off, so a further call passes them over, and the message
    // appears only if this call has stopped something more.
    const int before = paused.Count();
    for (int place : Game().quickSlotItem.Keys()) { // on the other pages, too
        const auto slot = Game().quickSlotItem.Get(place);
        if (!slot || slot->iType != SlotContent::Skill || slot->iAutoUse == 0) continue;
        paused.Add({place, slot->iIndex});
        SetAutoUse(place, ToInt(SP_QuickSlot_Auto_Type::AutoOff));
    }
    if (paused.Count() > before) ToastWords("UI.AUTO.SKILLS.CURSED");
}
void AutoManager::ResumeSkills() {
    // The list is emptied before the loop, so handlers of AutoUseChanged find nothing paused any
    // more. A place that was emptied or given another skill in the meantime is left as it is.
    for (const auto& [place, skill] : std::exchange(paused, {})) {
        const auto slot = Game().quickSlotItem.Get(place);
        if (slot && slot->iType == SlotContent::Skill && slot->iIndex == skill)
            SetAutoUse(place, ToInt(SP_QuickSlot_Auto_Type::Auto));
    }
}

// Whether the item can be used now: nothing like it is in effect, and its use asks the player nothing.
static bool CanUseNow(const ItemLiveData_New& item, const _TextData_ItemInfo_New& row, bool buffsInVillages) {
    const TextData_ItemInfo& items = TextDataHolder::GetTextData_ItemInfo();
    const PC& own = *OwnCharacter();
    const bool hasLike = items.OverLapGroupNumCheck(item.index) || items.OverLapBuffGroupNumCheck(item.index) ||
                         items.BuffRankCheck(item.index) || own.dicApplyShort.Contains(item.index) ||
                         own.dicApplyBuJeog.Contains(item.index) || own.dicApplyBuff.Contains(row.iSpecialIndex);
    return item.qtx >= 1 && !hasLike && Game().ItemCoolCheck(item.index) &&
           Game().ItemAutoUse_VillageCheck(item.index, buffsInVillages) && !Game().playerControl->IsLock();
}

void AutoManager::UseItem(const ItemLiveData_New& item, bool buffsInVillages) {
    if (Requests::IsAwaited(PROTOCOL::CM_ITEM_USE)) return; // the answer may bring a buff that excludes this item
    const _TextData_ItemInfo_New* row = RowOf(item);
    if (!row || !CanUseNow(item, *row, buffsInVillages)) return;
    // For these two kinds the item only shows that the player wants one: the request is for the
    // last guardian or transformation, not for this item.
    switch (static_cast<ItemDetailType>(row->iItem_DetailType)) {
    case Guardian: return CallLastGuardian();
    case Transformation: return TransformAgain();
    default: Game().networkMain->UseAutomatically(item);
    }
}

// last: which guardian or transformation the player had last; next: when it can be asked for again.
static void AskForLast(int last, float& next, bool GameMain::*lock, const std::function<void()>& ask) {
    GameMain& game = Game();
    // Either lock holds back both kinds, though each has its own waiting time. After a request at
    // game time 100 the same kind must wait until 110 has passed, as 110 itself is still refused.
    if (last == 0 || game._SuhoLock || game._TransformLock || next >= Clock::GameTime()) return;
    next = Clock::GameTime() + SummonSeconds;
    // The lock is set before the request, so that an end reported at once still clears it. It is
    // cleared whatever the RequestEnd, because a lock left on would hold back both kinds.
    game.*lock = true;
    Requests::Ask(*game.networkMain, ask, [lock](RequestEnd) { Game().*lock = false; });
}

void AutoManager::CallLastGuardian() {
    if (OwnCharacter()->Arr_SummonSinSu[0].iSinSuID != 0) return;
    AskForLast(Game()._PlayData->_LastSuho, nextSinsuSendTime, &GameMain::_SuhoLock,
               [] { Game().networkMain->SuhoSelect(SpiritCall::LastOne); });
}

void AutoManager::TransformAgain() {
    const PC& own = *OwnCharacter();
    // A rider isn't transformed; a later pass tries again once he has dismounted.
    if (own.transformInfo->iTransformID != 0 || own.IsHorse()) return;
    AskForLast(Game()._PlayData->_LastTransform, nextTransformSendTime, &GameMain::_TransformLock,
               [] { Game().networkMain->SinSu_Summon(SpiritCall::LastOne); });
}

bool AutoManager::IsForHere(const _TextData_SKillInfo_New& skill, bool buffsInVillages) {
    // Buffs are decided first, whatever their target. Skills for others than the player's side
    // then pass even in villages, where CastByItself still has to agree.
    if (skill.IsBuffTypeSkill()) return buffsInVillages || !IsInVillage();
    const SkillTarget meant{skill.iSkill_Target};
    const bool waitsForFoe = meant != SkillTarget::OnlyMyself && meant != SkillTarget::Myself_or_PC;
    if (waitsForFoe) return true;
    if (!skill.IsCanUseOnViliage()) return true; // for such skills the server knows the places
    return AutoSkillAbleCheck();                 // any other one would be wasted where nobody fights
}

// Whether the skill can replace the next blow. Skills that help are cast from their slots instead.
static bool CanStrikeWith(const _TextData_SKillInfo_New& skill) {
    const bool isAttack = SkillTarget{skill.iSkill_Target} != SkillTarget::Passive && !skill.IsBuffTypeSkill();
    // This one skill is let through by its index, even if it counts as a buff or as passive.
    if (!isAttack && skill.iSkill_Index != KnownSkill::BuffWithBlow) return false;
    const Ref<Clickable> target = Game().playerControl->GetClickedTarget();
    return TargetRules::GetSkillTarget_New(target, skill, false) && PlayerControl::CanUseNow(skill.iSkill_Index);
}

int AutoManager::SkillCheck() {
    // A ready skill that can't strike the clicked target is passed over and the next one tried.
    // Nothing is cast here: the caller only gets the number.
    for (const auto& [place, skill] : AutoSkills())
        if (const _TextData_SKillInfo_New* row = ReadyRow(skill); row && CanStrikeWith(*row)) return row->iSkill_Index;
    return 0;
}

bool AutoManager::AutoSkillAbleCheck() {
    const std::shared_ptr<MapInfo> map = CurrentMap();
    if (!map || IsInVillage()) return false;
    if (map->MapType != enum_MapType::CastleMap) return true;
    // The sieges aren't matched with this map: one castle at war is enough.
    for (const auto& [castle, siege] : Game().castleSieges)
        if (siege.CastleState == enum_CastleState::War) return true;
    return false;
}

// --- Ending the automatic use of summons

void AutoManager::ReleaseAuto(ItemDetailType type) {
    // Each matching slot is switched off by a request of its own; unlike SetAutoUse, this doesn't
    // touch iAutoUse itself.
    for (int number : Game().quickSlotItem.Keys()) {
        const auto item = AutoItem(Game().quickSlotItem.Get(number));
        const _TextData_ItemInfo_New* row = item ? RowOf(*item) : nullptr;
        if (row && static_cast<ItemDetailType>(row->iItem_DetailType) == type)
            Game().networkMain->QuickSlotAuto(ToInt(SP_QuickSlot_Auto_Type::AutoOff), number);
    }
}

void AutoManager::SuhoAutoRelease() {
    ReleaseAuto(Guardian);
}

void AutoManager::TransformAutoRelease() {
    ReleaseAuto(Transformation);
}
