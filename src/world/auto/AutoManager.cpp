#include "world/auto/AutoManager.h"

#include "engine/Clock.h"
#include "engine/Numbers.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/Settings.h"
#include "game/items/ItemLiveData_New.h"
#include "game/player/PlayData.h"
#include "game/records/Castles.h"
#include "game/records/Skills.h"
#include "game/rules/HeldSkills.h"
#include "game/rules/TargetRules.h"
#include "game/texts/Words.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "net/Requests.h"
#include "protocol/Items.h"
#include "protocol/SkillBars.h"
#include "protocol/enums/BagActions.h"
#include "protocol/enums/GrowthActions.h"
#include "requests/AutomaticUse.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/quests/Sellers.h"
#include "tables/quests/TextData_NPCShopInfo.h"
#include "world/PC.h"
#include "world/auto/AutoPlay.h"
#include "world/control/Dangers.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(AutoManager, Component, FIELDS(), ACTIONS())

constinit Handlers<int> AutoManager::AutoUseChanged, AutoManager::SkillCast;

namespace {
constexpr float CheckSeconds = 0.25f, SummonSeconds = 10;
constexpr int ModeSkill = 1503; // the only one that isn't an attack and still goes with one
constexpr auto Guardian = ItemDetailType::Sinsu_Charm, Transformation = ItemDetailType::TransForm_Charm;

uint64_t FindByIndex(int index) {
    for (const auto& [unique, item] : Game().inventoryItems_New)
        if (item && item->index == index) return unique;
    return 0;
}

// The item of an automatic slot; none for others.
std::shared_ptr<ItemLiveData_New> AutoItem(const std::shared_ptr<QuickSlot_Info>& slot) {
    if (!slot || slot->iAutoUse == 0 || slot->iType != SlotContent::Item || slot->dwItem_Unique == 0) return nullptr;
    return Game().inventoryItems_New.Get(slot->dwItem_Unique);
}

const _TextData_ItemInfo_New* RowOf(const ItemLiveData_New& item) {
    return TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New.Get(item.index);
}

// The row of a skill; null while it cools down or needs more energy than there is.
const _TextData_SKillInfo_New* ReadyRow(int skill) {
    if (skill == 0 || skill == Game().i32_ToBeUsedAtkSID) return nullptr;
    const _TextData_SKillInfo_New* row = HeldSkills::RaisedRow(skill);
    const bool isReady = row && Game().SkillCoolCheck(row->iSkill_Index) && OwnCharacter()->currentMP >= row->NeedMP();
    return isReady ? row : nullptr;
}
} // namespace

// --- The check that runs from the start of the map on

void AutoManager::AutoStart() {
    bAuto = true;
    SetMainHpItemUnique();
    SetMainMpItemUnique();
    Stop(CoAutoStart);
    Start(CoAutoStart, _AutoStart());
    SetAutoPlay();
}

Routine AutoManager::_AutoStart() {
    for (;;) {
        co_await Seconds(CheckSeconds);
        const PlayerControl& control = *Game().playerControl;
        // A lock holds it up for a moment, no longer.
        const bool isLocked =
            std::ranges::any_of(Requests::Reasons(), [](UILock reason) { return reason != UILock::None; });
        if (control.IsLock() || control.IsStun() || isLocked || Game().IsPause()) co_await NextFrame();
        const Ref<PC> own = Game()._FieldObjectManage->myPC;
        if (!own || own->deadOrAlive != DeadOrAlive::ALIVE) continue;
        if (Game().networkMain->currentOrder == ProcessOrder::mapLoad) continue; // nobody answers between maps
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

// --- Potions

void AutoManager::SetMainHpItemUnique() {
    MainHpItemUnique = FindByIndex(Game().mainHpIndex);
}

void AutoManager::SetMainMpItemUnique() {
    MainMpItemUnique = FindByIndex(Game().mainMpIndex);
}

// Without them wounds stay open and skills stand still, and nobody should have to find out why by himself.
std::string AutoManager::GoneText(int potion) {
    const _TextData_ItemInfo_New* row = TextDataHolder::GetTextData_ItemInfo().Find(potion);
    if (!row) return {};
    const std::string sellers = SellersOf(potion);
    return GameMain::GetTranslationFile(sellers.empty() ? "UI.POTION.GONE" : "UI.POTION.GONE_SOLD_BY",
                                        List<std::string>{"<ITEM>", "<NPC>"}, {row->GetName(false), sellers});
}
static void TellOfFew(int potion, int count) {
    const _TextData_ItemInfo_New* row = TextDataHolder::GetTextData_ItemInfo().Find(potion);
    const std::string sellers = SellersOf(potion);
    if (!row || sellers.empty()) return;
    GameScreen::Toast(GameMain::GetTranslationFile("UI.POTION.FEW", List<std::string>{"<ITEM>", "<COUNT>", "<NPC>"},
                                                   {row->GetName(false), ToText(count), sellers}));
}

static int RestoredBy(const _TextData_ItemInfo_New& potion) {
    const List<int>* values = potion.dicItem_Stats.Find(potion.iFirstStat);
    return values && !values->Empty() ? (*values)[0] : 0;
}
int AutoManager::StrongestLike(int potion, bool isStronger) {
    const TextData_ItemInfo& items = TextDataHolder::GetTextData_ItemInfo();
    const _TextData_ItemInfo_New* asked = items.Find(potion);
    const Ref<PC> own = OwnCharacter();
    if (!asked || !own) return 0;
    int most = isStronger ? RestoredBy(*asked) : 0, best = 0;
    for (const auto& [unique, owned] : Game().inventoryItems_New) {
        const _TextData_ItemInfo_New* row = owned && owned->qtx > 0 ? items.Find(owned->index) : nullptr;
        const bool isAlike = row && row->iItem_DetailType == asked->iItem_DetailType &&
                             row->iFirstStat == asked->iFirstStat && row->iSpecialIndex == asked->iSpecialIndex;
        if (!isAlike || row->iItem_RegistLimitLevel > own->level || RestoredBy(*row) <= most) continue;
        most = RestoredBy(*row);
        best = row->iItem_Index;
    }
    return best;
}
// Another one of its kind takes the place of a potion that is used up.
static void ReplaceGone(int potion) {
    const int next = AutoManager::StrongestLike(potion, false);
    if (next == 0) return GameScreen::Toast(AutoManager::GoneText(potion));
    Game().networkMain->MainPotionRegist(next);
    const TextData_ItemInfo& items = TextDataHolder::GetTextData_ItemInfo();
    GameScreen::Toast(
        GameMain::GetTranslationFile("UI.POTION.NEXT", List<std::string>{"<ITEM>", "<NEXT>"},
                                     {items.Find(potion)->GetName(false), items.Find(next)->GetName(false)}));
}

// What is sold of a kind and fits the player's level best; 0 nothing.
static int BestSold(ItemDetailType kind) {
    const Ref<PC> own = OwnCharacter();
    const _TextData_ItemInfo_New* best = nullptr;
    for (const auto& [index, ware] : TextDataHolder::GetTextData_NPCShopInfo().m_dicTextData_NPCShopInfo_New) {
        const _TextData_ItemInfo_New* item = TextDataHolder::GetTextData_ItemInfo().Find(ware->iNPCShop_ItemIndex);
        if (own && item && item->iItem_DetailType == ToInt(kind) && ware->iNPCShop_PriceType == 0 &&
            item->iItem_RegistLimitLevel <= own->level && (!best || RestoredBy(*item) > RestoredBy(*best)))
            best = item;
    }
    return best ? best->iItem_Index : 0;
}
void AutoManager::WarnOfEmptyEnergy() {
    constexpr int Empty = 10, Enough = 50; // percent
    const int64_t most = Game()._PlayData->_Stat._i64Mp,
                  percent = most > 0 ? OwnCharacter()->currentMP * 100 / most : 100;
    if (percent >= Enough) isToldOfEnergy = false;
    if (percent >= Empty || isToldOfEnergy || AutoSkills().Empty()) return;
    const bool hasSome = Game().inventoryItems_New.Contains(MainMpItemUnique);
    if (hasSome && Settings::Convenience_MpPotionAutoUse.IsOn()) return; // it is on its way
    isToldOfEnergy = true;
    if (hasSome) return ToastWords("UI.ENERGY.EMPTY_AUTO_OFF");
    const int potion = BestSold(ItemDetailType::MANAPOTION);
    const _TextData_ItemInfo_New* row = TextDataHolder::GetTextData_ItemInfo().Find(potion);
    if (row)
        GameScreen::Toast(GameMain::GetTranslationFile("UI.ENERGY.EMPTY", List<std::string>{"<ITEM>", "<NPC>"},
                                                       {row->GetName(false), SellersOf(potion)}));
}

void AutoManager::DrinkWhenLow() {
    const PC& own = *OwnCharacter();
    const Stat& most = Game()._PlayData->_Stat;
    DrinkWhenLow({.Potion = Game().mainHpIndex,
                  .Held = MainHpItemUnique,
                  .Left = lifePotionsLeft,
                  .Now = own.currentHP,
                  .Most = most._i64Hp,
                  .IsWanted = Settings::Convenience_HpPotionAutoUse,
                  .Percent = Settings::Convenience_HpPotionPercent});
    DrinkWhenLow({.Potion = Game().mainMpIndex,
                  .Held = MainMpItemUnique,
                  .Left = energyPotionsLeft,
                  .Now = own.currentMP,
                  .Most = most._i64Mp,
                  .IsWanted = Settings::Convenience_MpPotionAutoUse,
                  .Percent = Settings::Convenience_MpPotionPercent});
}

// Whoever puts them away or sells them knows it; what has just been drunk cools down.
static bool IsPutAway(int potion) {
    const _TextData_ItemInfo_New* row = TextDataHolder::GetTextData_ItemInfo().Find(potion);
    return row && row->iItem_ReuseTime != 0 && Game().ItemCoolCheck(potion);
}
void AutoManager::DrinkWhenLow(const Drink& drink) {
    const std::shared_ptr<ItemLiveData_New> held = Game().inventoryItems_New.Get(drink.Held);
    if (!held || held->index != drink.Potion || held->qtx < 1) return LookForMore(drink);
    WarnOfFew(drink, held->qtx);
    if (!drink.IsWanted.IsOn()) return;

    setPer = std::min(static_cast<int>(drink.Percent.Read()), 100);
    curPer = std::min(TruncateToInt<int>(static_cast<float>(drink.Now) / static_cast<float>(drink.Most) * 100), 100);
    const std::shared_ptr<MapInfo> map = CurrentMap();
    if (curPer < setPer && Game().ItemCoolCheck(drink.Potion) && map && map->CheckCanUsePotion() &&
        TextDataHolder::GetTextData_ItemInfo().IsCanCastlePotion(drink.Potion))
        UseAutomatically(*held);
}
void AutoManager::LookForMore(const Drink& drink) {
    const bool hadSome = drink.Held != 0;
    drink.Held = FindByIndex(drink.Potion);
    const bool isUsedUp = hadSome && drink.Held == 0 && drink.Left <= 1;
    if (isUsedUp && !IsPutAway(drink.Potion)) ReplaceGone(drink.Potion);
}
void AutoManager::WarnOfFew(const Drink& drink, int count) {
    constexpr int Few = 5; // there is still time to buy some
    const bool wereEnough = drink.Left > Few;
    drink.Left = count;
    const bool isTold = wereEnough && count <= Few && !IsPutAway(drink.Potion) &&
                        StrongestLike(drink.Potion, false) == drink.Potion; // else a better one comes next
    if (isTold) TellOfFew(drink.Potion, count);
}

// --- Quick slots

void AutoManager::QuickSlotAuto() {
    GameMain& game = Game();
    for (int number : game.quickSlotItem.Keys())
        if (const auto item = AutoItem(game.quickSlotItem.Get(number))) UseItem(*item);

    for (const auto& [place, skill] : AutoSkills())
        if (const _TextData_SKillInfo_New* row = ReadyRow(skill);
            row && IsForNow(*row) && game.playerControl->CastByItself(skill))
            SkillCast.Fire(place);
}

auto AutoManager::AutoSkills() -> List<AutoSkill> {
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

// The server still knows that they cast themselves, and so they do again afterwards.
void AutoManager::PauseSkills() {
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
    for (const auto& [place, skill] : std::exchange(paused, {})) {
        const auto slot = Game().quickSlotItem.Get(place);
        if (slot && slot->iType == SlotContent::Skill && slot->iIndex == skill)
            SetAutoUse(place, ToInt(SP_QuickSlot_Auto_Type::Auto));
    }
}

// Nothing like it works already, and nobody would be asked.
static bool CanUseNow(const ItemLiveData_New& item, const _TextData_ItemInfo_New& row) {
    const TextData_ItemInfo& items = TextDataHolder::GetTextData_ItemInfo();
    const PC& own = *OwnCharacter();
    const bool hasLike = items.OverLapGroupNumCheck(item.index) || items.OverLapBuffGroupNumCheck(item.index) ||
                         items.BuffRankCheck(item.index) || own.dicApplyShort.Contains(item.index) ||
                         own.dicApplyBuJeog.Contains(item.index) || own.dicApplyBuff.Contains(row.iSpecialIndex);
    return item.qtx >= 1 && !hasLike && Game().ItemCoolCheck(item.index) &&
           Game().ItemAutoUse_VillageCheck(item.index) && !Game().playerControl->IsLock() &&
           items.IsCanCastlePotion(item.index);
}

void AutoManager::UseItem(const ItemLiveData_New& item) {
    if (Requests::IsAwaited(PROTOCOL::CM_ITEM_USE)) return; // it may put on a buff that speaks against this one
    const _TextData_ItemInfo_New* row = RowOf(item);
    if (!row || !CanUseNow(item, *row)) return;
    switch (static_cast<ItemDetailType>(row->iItem_DetailType)) {
    case Guardian: return CallLastGuardian();
    case Transformation: return TransformAgain();
    default: UseAutomatically(item);
    }
}

void AutoManager::CallLastGuardian() {
    GameMain& game = Game();
    const bool hasOne = OwnCharacter()->Arr_SummonSinSu[0].iSinSuID != 0;
    if (game._SuhoLock || game._TransformLock || hasOne || game._PlayData->_LastSuho == 0 ||
        nextSinsuSendTime >= Clock::GameTime())
        return;
    nextSinsuSendTime = Clock::GameTime() + SummonSeconds;
    game._SuhoLock = true;
    Requests::Ask(
        *game.networkMain, [&] { game.networkMain->SuhoSelect(SpiritCall::LastOne); },
        [](RequestEnd) { Game()._SuhoLock = false; });
}

void AutoManager::TransformAgain() {
    GameMain& game = Game();
    const PC& own = *OwnCharacter();
    const bool isTransformed = own.transformInfo && own.transformInfo->iTransformID != 0;
    if (game._SuhoLock || game._TransformLock || isTransformed || own.IsHorse() ||
        game._PlayData->_LastTransform == 0 || nextTransformSendTime >= Clock::GameTime())
        return;
    nextTransformSendTime = Clock::GameTime() + SummonSeconds;
    game._TransformLock = true;
    Requests::Ask(
        *game.networkMain, [&] { game.networkMain->SinSu_Summon(SpiritCall::LastOne); },
        [](RequestEnd) { Game()._TransformLock = false; });
}

bool AutoManager::IsForNow(const _TextData_SKillInfo_New& skill) {
    GameMain& game = Game();
    const SkillTarget meant{skill.iSkill_Target};
    if (meant == SkillTarget::Passive) return false;
    Ref<Clickable> target;
    if (TargetRules::Restores(skill)) {
        target = TargetRules::GetWeakened(skill);
        if (!target) return false;
    } else if (skill.IsBuffTypeSkill()) {
        const bool hasIt = OwnCharacter()->dicApplyBuff.Contains(skill.BuffInfo_Index);
        if (hasIt || (IsInVillage() && !game.bvillagebuff)) return false;
        target = game._FieldObjectManage->GetMyPC();
    } else {
        const bool isForPlayers = meant == SkillTarget::OnlyMyself || meant == SkillTarget::Myself_or_PC;
        if (isForPlayers && skill.IsCanUseOnViliage() && !AutoSkillAbleCheck()) return false;
        target = game.playerControl->GetClickedTarget();
    }
    return TargetRules::GetSkillTarget_New(target, skill, false) &&
           game.networkMain->CheckCanUseSkill(false, skill.iSkill_Index, false, skill.iSkill_Level);
}

// In place of the next blow. What helps is cast from its slot.
static bool CanStrikeWith(const _TextData_SKillInfo_New& skill) {
    const bool isMode = skill.iSkill_Index == ModeSkill;
    if (!isMode && (SkillTarget{skill.iSkill_Target} == SkillTarget::Passive || skill.IsBuffTypeSkill())) return false;
    const Ref<Clickable> target = Game().playerControl->GetClickedTarget();
    return TargetRules::GetSkillTarget_New(target, skill, false) &&
           !(target && Dangers::Get().LeadsInto(skill, target->finaltilexy)) &&
           Game().networkMain->CheckCanUseSkill(false, skill.iSkill_Index, false, 1);
}

int AutoManager::SkillCheck() {
    for (const auto& [place, skill] : AutoSkills())
        if (const _TextData_SKillInfo_New* row = ReadyRow(skill); row && CanStrikeWith(*row)) return row->iSkill_Index;
    return 0;
}

bool AutoManager::AutoSkillAbleCheck() {
    const std::shared_ptr<MapInfo> map = CurrentMap();
    if (!map || IsInVillage()) return false;
    if (map->MapType != enum_MapType::CastleMap) return true;
    for (const auto& [castle, siege] : Game().castleSieges)
        if (siege.CastleState == enum_CastleState::War) return true;
    return false;
}

// --- Ending the automatic use of summons

void AutoManager::ReleaseAuto(ItemDetailType type) {
    for (int number : Game().quickSlotItem.Keys()) {
        const auto item = AutoItem(Game().quickSlotItem.Get(number));
        const _TextData_ItemInfo_New* row = item ? RowOf(*item) : nullptr;
        if (row && static_cast<ItemDetailType>(row->iItem_DetailType) == type)
            Game().networkMain->QuickSlotAuto(0, number);
    }
}

void AutoManager::SuhoAutoRelease() {
    ReleaseAuto(Guardian);
}

void AutoManager::TransformAutoRelease() {
    ReleaseAuto(Transformation);
}
