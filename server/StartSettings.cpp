/*
 * Packs the settings that a player starts with into a few 32-bit words. A table gives the plain
 * settings; the targets of automatic hunting are added after it, each with its place in the order.
 * The words are built once, at the first call, and shared by all callers after that.
 */
#include "server/StartSettings.h"

#include "game/Settings.h"
#include "protocol/enums/Settings.h"

namespace Server {

namespace {
constexpr uint32_t Off = 0, On = 1, Fine = 2; // Fine: for the quality of pictures

// One row of the table. The value must fit into the bits of its setting, because nothing masks it:
// a percentage of 60 needs at least six bits.
struct StartChoice {
    SettingField Setting;
    uint32_t Value; // On, Off or Fine; percent for volumes, and for the life or magic at which potions are drunk
};
// Each setting may stand here only once, since values are combined by OR: a 1 and a 2 for the same
// setting would give 3. A row with Off changes no bit and just states the choice.
constexpr StartChoice StartChoices[]{
    // --- What helps
    {Settings::Convenience_HpPotionAutoUse, On},
    {Settings::Convenience_HpPotionPercent, 60},
    {Settings::Convenience_MpPotionAutoUse, On},
    {Settings::Convenience_MpPotionPercent, 30},
    {Settings::Convenience_JoystickUse, On},
    {Settings::TouchMove_On, On},
    // --- What is shown
    {Settings::Convenience_CharacterHPBar, On},
    {Settings::Convenience_SystemMsg, On},
    {Settings::Convenience_OtherPlayerSuhoShow, On},
    {Settings::Texture_Quality, Fine},
    {Settings::Camera_FPS, On},
    {Settings::Camera_Shake, On},
    {Settings::Camera_ShakeValue, 50},
    // --- What the automatic search finds
    {Settings::Search_AutoSearch, Off},
    {Settings::Search_HigherNpcTarget, On},
    {Settings::Search_HigherNpc_AttackTarget, On},
    {Settings::Search_HigherNpc_Boss, On},
    {Settings::Search_HigherNpc_Elite, On},
    {Settings::Search_NormalNpcTarget, On},
    {Settings::Search_NormalNpc_AttackTarget, On},
    {Settings::Search_NormalNpc_Quest, On},
    {Settings::Search_NormalNpc_FirstAttack, On},
    {Settings::Search_NormalNpc_Normal, On},
    // --- What is picked up
    {Settings::DropItemGet_ItemPriority, On},
    {Settings::DropItemGet_Potion, On},
    {Settings::DropItemGet_CraftingMaterial, On},
    {Settings::DropItemGet_UpgradeMaterial, On},
    {Settings::DropItemGet_ConsumItem, On},
    {Settings::DropItemGet_EtcItem, On},
    {Settings::DropItemGet_AutoDecompOff, On},
    // --- What the client announces
    {Settings::Alarm_Mail, On},
    {Settings::Alarm_Exchange, On},
    {Settings::Alarm_Friend, On},
    {Settings::Alarm_MunpaMember, On},
    {Settings::Alarm_Alert, On},
    {Settings::Alarm_Hit, On},
    // --- What is heard
    {Settings::Sound_Bgm, On},
    {Settings::Sound_BgmVolum, 60},
    {Settings::Sound_Effect, On},
    {Settings::Sound_EffectVolum, 80},
    {Settings::Sound_Alarm, On},
    {Settings::Sound_AlarmVolum, 80},
    {Settings::Sound_Effect_Distinction, On},
    {Settings::Sound_Effect_DistinctionVolume, 60},
};

// Whom automatic hunting attacks first, in this order. The other BattleTargets follow, switched off.
constexpr Settings::Targeting AttackedFirst[]{Settings::Targeting::AutoBattlePriority_AttackNpc,
                                              Settings::Targeting::AutoBattlePriority_QuestNpc};

List<uint32_t> MakeStartSettings() {
    constexpr int Words = 8;
    List<uint32_t> words = List<uint32_t>::Sized(Words);
    // Shifts the value to the first bit of its setting: a 2 at bit 4 adds 32 to the word. The
    // setting's word must be one of the eight, 0 to 7.
    const auto set = [&words](const SettingField& setting, uint32_t value) {
        words[setting.Word] |= value << setting.First;
    };
    for (const auto& [setting, value] : StartChoices) set(setting, value);
    // Runs on through both loops, so that no two targets share a place. AttackNpc gets 0, QuestNpc
    // gets 1, and the others follow from 2 on in the order of BattleTargets.
    uint32_t place = 0;
    for (const Settings::Targeting kind : AttackedFirst) {
        set(Settings::ComesFirst(kind), On);
        set(Settings::PlaceInOrder(kind), place++);
    }
    // These get a place but no switch. Those already placed must be passed over, or a second place
    // would be mixed into the bits of the first.
    for (const Settings::Targeting kind : BattleTargets)
        if (std::ranges::find(AttackedFirst, kind) == std::end(AttackedFirst))
            set(Settings::PlaceInOrder(kind), place++);
    return words;
}
} // namespace

const List<uint32_t>& StartSettings() {
    static const List<uint32_t> words = MakeStartSettings();
    return words;
}

} // namespace Server
