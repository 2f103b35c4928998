// The player's settings. The server keeps them for the character in eight words, GameMain::uSettings. Each setting is a
// field of a few bits; it's named here with its word, its first bit and its width.
//
//     if (Settings::Convenience_VillageBuff.IsOn()) ...
//     Settings::Convenience_HpPotionPercent.Write(70);    works at once; NetworkMain::SaveSetting sends it
#pragma once

#include "engine/Standard.h"
#include "protocol/enums/Settings.h"

struct SettingField {
    int Word, First, Bits;
    uint32_t Read() const; // 0 until the server has sent the words
    bool IsOn() const { return Read() != 0; }
    void Write(uint32_t value) const; // changes only the bits of this field
};
constexpr SettingField FieldFrom(SettingBit_Environment first, int bits) {
    return {static_cast<int>(SettingArray::SettingBit_Environment), static_cast<int>(first), bits};
}
constexpr SettingField FieldFrom(SettingBit_Environment_2 first, int bits) {
    return {static_cast<int>(SettingArray::SettingBit_Environment_2), static_cast<int>(first), bits};
}

struct Settings {
    using Field = SettingField;
    // The setting of this name, for SettingChoice, which names its setting in a layout.
    static const Field& Named(std::string_view name);

    // --- Convenience, potions, battery
    static constexpr Field Convenience_MannerMode{0, 0, 1};
    static constexpr Field Convenience_AutoBattleRange{0, 1, 2}; // 0: no limit; 1 to 3: a range of the define table
    static constexpr Field Convenience_HpPotionAutoUse{0, 3, 1}, Convenience_HpPotionPercent{0, 4, 7};
    static constexpr Field Convenience_MpPotionAutoUse{0, 11, 1}, Convenience_MpPotionPercent{0, 12, 7};
    static constexpr Field Convenience_AutoSavingMode{0, 19, 2};
    // After how many minutes without a touch battery saving starts, for each value of Convenience_AutoSavingMode; 0:
    // never. All settings windows name their buttons by it.
    static constexpr int MinutesUntilSaving[]{0, 5, 30, 60};
    static constexpr Field Convenience_SavingModeCancelWhenHit{0, 21, 1};
    static constexpr Field Convenience_JoystickUse{0, 22, 1};
    static constexpr Field Convenience_AwakeningSetting{0, 23, 1};
    static constexpr Field Convenience_TransformSetting{0, 24, 1}, Convenience_SuhoSetting{0, 25, 1};
    static constexpr Field Convenience_ItemPickUpBroadCastHideName{0, 26, 1};
    static constexpr Field Convenience_CharacterHPBar{0, 27, 1};
    static constexpr Field Convenience_VillageBuff{0, 28, 1};
    // The older windows have a third choice: a value of OlderSettings::VillageBuffs.
    static constexpr Field Convenience_OlderVillageBuff{3, 26, 2};
    static constexpr Field Convenience_SystemMsg{0, 29, 1};
    static constexpr Field Convenience_OtherPlayerSuhoShow{0, 31, 1};

    // --- The automatic search
    static constexpr Field Search_AutoSearch{1, 0, 1};
    static constexpr Field Search_AutoSearchTerm{1, 1, 2};
    static constexpr int SecondsBetweenSearches[]{3, 5, 10, 15}; // for each value of Search_AutoSearchTerm
    // Each kind of target has a switch, and filters that say which of them count.
    static constexpr Field Search_PCTarget{1, 3, 1}, Search_PC_Kwangsal{1, 4, 1}, Search_PC_AttackTarget{1, 5, 1},
        Search_PC_AlertTarget{1, 6, 1}, Search_PC_MunpaMember{1, 7, 1}, Search_PC_AllianceMunpaMember{1, 8, 1},
        Search_PC_Guild{1, 9, 1}, Search_PC_Normal{1, 10, 1};
    static constexpr Field Search_HigherNpcTarget{1, 11, 1}, Search_HigherNpc_AttackTarget{1, 12, 1},
        Search_HigherNpc_Boss{1, 13, 1}, Search_HigherNpc_Elite{1, 14, 1};
    static constexpr Field Search_NormalNpcTarget{1, 15, 1}, Search_NormalNpc_AttackTarget{1, 16, 1},
        Search_NormalNpc_Quest{1, 17, 1}, Search_NormalNpc_FirstAttack{1, 18, 1}, Search_NormalNpc_Normal{1, 19, 1};
    static constexpr Field Search_NPCSearchRange{1, 20, 2}; // 0 to 2: a range of the define table; 3: no limit

    // --- Fighting
    static constexpr Field Attack_OnlySkills{1, 25, 1}; // classes that need plain blows strike them all the same
    static constexpr Field Buff_OnlyMyself{1, 30, 1};   // the player's buffs go to himself, never to a selected player

    // --- Only of the older settings, and without a row in today's layouts
    static constexpr Field Older_Broadcast{1, 24, 1}, Older_HitAlarmVibration{1, 27, 1}, Older_RelicOff{1, 29, 1};

    // --- Targets of automatic hunting
    using Targeting = SettingBit_Control_BattleTargeting;
    // Whether a kind of target comes first, such as AutoBattlePriority_QuestNpc, and its place in the order of all
    // kinds, from 0.
    static constexpr Field ComesFirst(Targeting kind) { return {2, static_cast<int>(kind), 1}; }
    static constexpr Field PlaceInOrder(Targeting kind) { return {2, static_cast<int>(kind) + 1, 3}; }
    // Switches a field of ComesFirst; switching one on also ends Targeting_Off.
    static void AttackFirst(const Field& kind, bool on);
    static constexpr Field Targeting_Off{3, 28, 1}; // 1: no kind of target comes first, whatever is switched on
    static constexpr Field TouchMove_On{2, 24, 1}, AutoPK_On{2, 25, 1};

    // --- Picking up, and dismantling at once
    // How heavy the bag may get until hunting stops; ItemRules::InvenWeightCheck knows the weight for each value.
    static constexpr Field DropItemGet_WeightLimit{3, 0, 3};
    static constexpr Field DropItemGet_ManualGetGradeLimit{3, 3, 2}, DropItemGet_EquipItemGradeLimit{3, 6, 2};
    static constexpr Field DropItemGet_ItemPriority{3, 5, 1};
    static constexpr Field DropItemGet_Potion{3, 8, 1}, DropItemGet_CraftingMaterial{3, 9, 1},
        DropItemGet_UpgradeMaterial{3, 10, 1}, DropItemGet_ConsumItem{3, 11, 1}, DropItemGet_EtcItem{3, 12, 1},
        DropItemGet_DogamItem{3, 13, 1};
    // Both say whether items are dismantled, with opposite values. The server wants both of them; the client reads the
    // second.
    static constexpr Field DropItemGet_AutoDecompOff{3, 14, 1}, DropItemGet_AutoDecompActive{3, 15, 1};
    // What is dismantled, by kind and by rank; AutoDecompData reads it.
    static constexpr Field AutoDecomp_Equipment{3, 16, 1}, AutoDecomp_Consumable{3, 17, 1}, AutoDecomp_Common{3, 18, 1},
        AutoDecomp_Uncommon{3, 19, 1}, AutoDecomp_Rare{3, 20, 1};
    static constexpr Field AutoDecomp_CollectibleToo{3, 21, 1}, AutoDecomp_ReinforcedToo{3, 22, 1};
    // 0: 7 tiles; otherwise a range of the define table
    static constexpr Field DropItemGet_AutoGetItemRangeLimit{3, 23, 2};

    // --- Alarms, and automatic answers to invitations to a party
    static constexpr Field Alarm_Mail{4, 0, 1}, Alarm_Exchange{4, 1, 1}, Alarm_Friend{4, 2, 1},
        Alarm_MunpaMember{4, 3, 1}, Alarm_Alert{4, 4, 1}, Alarm_Hit{4, 5, 1}, Alarm_HpDanger{4, 6, 2},
        Alarm_Push{4, 8, 1}, Alarm_NightPush{4, 9, 1};
    // Below how many percent of life the screen gets a red rim, for each value of Alarm_HpDanger.
    static constexpr int DangerPercents[]{30, 40, 50, 70};
    enum Approval : uint32_t { OfNobody, OfFriendsAndClan, OfAll };
    static constexpr Field Alarm_AutoPartyInviteApproval{4, 27, 2};
    enum Refusal : uint32_t { RefusesNobody, RefusesStrangers, RefusesAll };
    static constexpr Field Alarm_AutoPartyInviteReject{4, 29, 2};

    // --- Sound and graphics. Volumes are in percent.
    using Environment = SettingBit_Environment;
    static constexpr Field Sound_Bgm = FieldFrom(Environment::Sound_Bgm, 1),
                           Sound_BgmVolum = FieldFrom(Environment::Sound_BgmVolum, 7),
                           Sound_Effect = FieldFrom(Environment::Sound_Effect, 1),
                           Sound_EffectVolum = FieldFrom(Environment::Sound_EffectVolum, 7),
                           Sound_Alarm = FieldFrom(Environment::Sound_Alarm, 1),
                           Sound_AlarmVolum = FieldFrom(Environment::Sound_AlarmVolum, 7);
    static constexpr Field Texture_Quality = FieldFrom(Environment::Texture_Quality, 2),
                           CastleEffect = FieldFrom(Environment::CastleEffect, 2);
    using Environment_2 = SettingBit_Environment_2;
    static constexpr Field Sound_Effect_Distinction = FieldFrom(Environment_2::Sound_Effect_Distinction, 1),
                           Sound_Effect_DistinctionVolume = FieldFrom(Environment_2::Sound_Effect_DistinctionVolume, 7);
    static constexpr Field Camera_Shake = FieldFrom(Environment_2::Camera_Shake, 1),
                           Camera_ShakeValue = FieldFrom(Environment_2::Camera_ShakeValue, 7),
                           Camera_FPS = FieldFrom(Environment_2::Camera_FPS, 1);
    static int FramesPerSecond(); // as Camera_FPS says; battery saving has its own number
    static constexpr Field SkillEffect_Off = FieldFrom(Environment_2::SkillEffect_Off, 1),
                           Sinsu_Off = FieldFrom(Environment_2::Sinsu_Off, 1),
                           Transform_Off = FieldFrom(Environment_2::Transform_Off, 1);

    // --- The rest
    static constexpr Field ETC_HitAlarmRepeatTime{6, 0, 8}; // seconds
    // The sliders of both settings windows go from the shortest to the longest time.
    static constexpr uint32_t ShortestHitAlarmPause = 5, LongestHitAlarmPause = 240;
    static constexpr Field ETC_HitAlarmSoundOff{6, 9, 1};
    static bool HitAlarmSounds() { return !ETC_HitAlarmSoundOff.IsOn(); }
    static constexpr Field ETC_HideQuestArrow{6, 10, 1};
    static constexpr Field ETC_AutoGemSynthesis{6, 11, 1}; // the bits behind it choose the grades
    static constexpr Field ETC_GachaManualOpenGradeLimit{6, 17, 2};
    static constexpr Field ETC_GachaCards{6, 19, 1}; // results of draws are shown as cards, which the player turns over
    // New fields start at {7, 20, ...}: the bits of the last word are free from there on.
};
