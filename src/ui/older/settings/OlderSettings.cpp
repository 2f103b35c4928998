/*
 * Translates the option numbers of the older windows into stored fields, so that the windows need
 * not know where or how a value is kept. ValueOf and Choose unpack the variant and pass its enum
 * to the matching overload of ValueOfOne or ChooseOne. Most options then end in Stored, which
 * names the field and whether it is inverted; the mode for fighting other players, the buffs in
 * villages and the quest target take their own paths. Send saves and applies what the windows have
 * written.
 */
#include "ui/older/settings/OlderSettings.h"

#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "game/News.h"
#include "protocol/enums/Settings.h"
#include "requests/NetworkMain.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/screen/MainUIContainer.h"
#include "ui/older/settings/ListItem_Setting.h"
#include "ui/older/settings/QuickSettingUIContainer.h"
#include "ui/older/settings/SettingUIContainer.h"
#include "world/auto/AutoManager.h"

namespace {
// Where an option is kept.
struct StoredOption {
    SettingField Field{};
    bool SaysOpposite = false; // 1 in the field is 0 in the row

    uint32_t Read() const { return Turned(Field.Read()); }
    void Write(uint32_t value) const { Field.Write(Turned(value)); }

private:
    // The same step serves reading and writing because it undoes itself: 0 becomes 1, and 1
    // becomes 0 again. An inverted field may hold only these two values, as 1 - 2 would wrap in
    // unsigned arithmetic.
    uint32_t Turned(uint32_t value) const { return SaysOpposite ? 1 - value : value; }
};
StoredOption Stored(QuickSetting_Option option) {
    using enum QuickSetting_Option;
    switch (option) {
    case HP: return {Settings::Convenience_HpPotionAutoUse};
    case MP: return {Settings::Convenience_MpPotionAutoUse};
    case SAVINGMODE: return {Settings::Convenience_AutoSavingMode};
    case MANNERMODE: return {Settings::Convenience_MannerMode};
    case ITEMGAIN: return {Settings::DropItemGet_ItemPriority};
    case USEPAD: return {Settings::TouchMove_On};
    case BUFF:   // in two fields, see ReadVillageBuffs
    case PKMODE: // the server keeps this mode, not the settings
        break;
    }
    // BUFF and PKMODE end here with a default field, so ValueOfOne and ChooseOne must pick them
    // out before they ask for a stored option.
    return {};
}
StoredOption Stored(QuickSetting_Option2 option) {
    using enum QuickSetting_Option2;
    switch (option) {
    case QUESTNPCFIRSTTARGET: return {Settings::ComesFirst(Settings::Targeting::AutoBattlePriority_QuestNpc)};
    case SAVINGMODECANCEL_BYPK: return {Settings::Convenience_SavingModeCancelWhenHit};
    // Holds a grade and not just on or off: the quick settings offer 0, 1 and 2 for it.
    case EQUIPITEMAUTOGET: return {Settings::DropItemGet_EquipItemGradeLimit};
    case CONSUMITEMAUTOGET: return {Settings::DropItemGet_ConsumItem};
    case ETCITEMAUTOGET: return {Settings::DropItemGet_EtcItem};
    case RECOVERYAUTOGET: return {Settings::DropItemGet_Potion};
    case BUFF_USE_TARGET: return {Settings::Buff_OnlyMyself, true};
    case NORMAL_ATTACK: return {Settings::Attack_OnlySkills};
    case HIT_ALARM_SOUND: return {Settings::ETC_HitAlarmSoundOff, true};
    case BROADCAST: return {Settings::Older_Broadcast};
    case HIT_ALARM_VIBRATION: return {Settings::Older_HitAlarmVibration};
    case RELIC: return {Settings::Older_RelicOff, true};
    case NOTUSE5:
    case NOTUSE6: break;
    }
    return {};
}
} // namespace
SettingField OlderSettings::FieldOf(QuickSetting_Recovery threshold) {
    return threshold == QuickSetting_Recovery::HP ? Settings::Convenience_HpPotionPercent
                                                  : Settings::Convenience_MpPotionPercent;
}
SettingField OlderSettings::Operation(int item) {
    // The place isn't checked, so callers must stay within BattleTargets.
    return Settings::ComesFirst(BattleTargets[item]);
}

namespace {
// Whether buffs are used in villages. The newer settings only know whether they always are; if they say so, that
// counts.
OlderSettings::VillageBuffs ReadVillageBuffs() {
    if (Settings::Convenience_VillageBuff.IsOn()) return OlderSettings::BuffsAlways;
    // Any other value counts as no buffs. That includes a BuffsAlways left in this field after the
    // newer setting has been turned off.
    return Settings::Convenience_OlderVillageBuff.Read() == OlderSettings::BuffsWhilePlaying
               ? OlderSettings::BuffsWhilePlaying
               : OlderSettings::NoBuffs;
}
void WriteVillageBuffs(uint32_t choice) {
    // Both fields are written so that they agree: BuffsWhilePlaying stores 2 here and 0 in the
    // newer field, BuffsAlways stores 1 in both. The check comes last, when both hold the new
    // choice.
    Settings::Convenience_OlderVillageBuff.Write(choice);
    Settings::Convenience_VillageBuff.Write(choice == OlderSettings::BuffsAlways);
    Game().VillageCheck_BuffAuto();
}
uint32_t ValueOfOne(QuickSetting_Option option) {
    switch (option) {
    case QuickSetting_Option::PKMODE: return Game().bPkMode() ? 1 : 0;
    case QuickSetting_Option::BUFF: return ReadVillageBuffs();
    default: return Stored(option).Read();
    }
}
void ChooseOne(QuickSetting_Option option, uint32_t value) {
    if (option == QuickSetting_Option::PKMODE) {
        const Ref<PlayUIManager>& older = Game().PlayUIManager_;
        const Ref<MainUIContainer> olderScreen = older ? older->MainUIContainer_ : nullptr;
        // Only leaving the mode is subject to this check. Without the older screen there is
        // nothing to ask, and the request goes on.
        if (value == 0 && olderScreen && !olderScreen->CheckPkCool()) return;
        const auto& screen = UIManager::instance->BaseScreenUI_;
        // ClickPK isn't told the wanted value, so it is called only if the mode differs from it.
        // Nothing is stored here; the rows follow when Refresh::PkMode is heard.
        if (screen && value != ValueOfOne(option)) screen->ClickPK();
        return;
    }
    if (option == QuickSetting_Option::BUFF)
        WriteVillageBuffs(value);
    else
        Stored(option).Write(value);
}

uint32_t ValueOfOne(QuickSetting_Option2 option) {
    return Stored(option).Read();
}
void ChooseOne(QuickSetting_Option2 option, uint32_t value) {
    // The order of targets is changed through AttackFirst, not by a plain write to the field,
    // although reading it needs nothing special.
    if (option == QuickSetting_Option2::QUESTNPCFIRSTTARGET)
        Settings::AttackFirst(Stored(option).Field, value != 0);
    else
        Stored(option).Write(value);
}
} // namespace
uint32_t OlderSettings::ValueOf(AnyOption option) {
    return std::visit([](auto one) { return ValueOfOne(one); }, option);
}
void OlderSettings::Choose(AnyOption option, uint32_t value) {
    std::visit([value](auto one) { ChooseOne(one, value); }, option);
}
void OlderSettings::ShowPkMode() {
    const Ref<PlayUIManager>& root = Game().PlayUIManager_;
    if (!root) return;
    // The quick settings can redraw the one row. In the larger window all rows found are redrawn,
    // without looking for the one that shows this mode.
    if (IsShown(root->QuickSettingUIContainer_)) root->QuickSettingUIContainer_->ShowRow(QuickSetting_Option::PKMODE);
    if (!IsShown(root->SettingUIContainer_)) return;
    for (const auto& row : root->SettingUIContainer_->Object().GetComponentsInChildren<ListItem_Setting>())
        row->SetOption();
}
// The variable exists for its initializer, which registers the listener when the program starts.
static const bool rowsFollowPkMode = News::Hears(Refresh::PkMode, OlderSettings::ShowPkMode);

void OlderSettings::Send() {
    const GameMain& game = Game();
    // With empty settings nothing is sent, but the saving mode and automatic play are still
    // brought up to date.
    if (!game.uSettings.Empty()) game.networkMain->SaveSetting();
    UIManager::instance->SetAutoSaveMode();
    if (game.AutoManager_) game.AutoManager_->SetAutoPlay();
}
