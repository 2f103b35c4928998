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
constexpr SettingField FieldFrom(SettingBit_Control_BattleTargeting first, int bits) {
    return {static_cast<int>(SettingArray::SettingBit_Control_BattleTargeting), static_cast<int>(first), bits};
}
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

    // The words of those fields that write their first bit here; all others have it in an enumeration, see FieldFrom.
    // Some stand in another word than their name says, where there was room.
    static constexpr int Conveniences = static_cast<int>(SettingArray::SettingBit_Control_Convenience),
                         Searches = static_cast<int>(SettingArray::SettingBit_Control_Search),
                         Pickups = static_cast<int>(SettingArray::SettingBit_Control_DropItemGet),
                         Alarms = static_cast<int>(SettingArray::SettingBit_Alarm),
                         Others = static_cast<int>(SettingArray::SettingBit_ETC);

    // --- Convenience, potions, battery
    static constexpr Field Convenience_MannerMode{Conveniences, 0, 1};
    // 0: no limit; 1 to 3: a range of the define table
    static constexpr Field Convenience_AutoBattleRange{Conveniences, 1, 2};
    static constexpr Field Convenience_HpPotionAutoUse{Conveniences, 3, 1},
        Convenience_HpPotionPercent{Conveniences, 4, 7};
    static constexpr Field Convenience_MpPotionAutoUse{Conveniences, 11, 1},
        Convenience_MpPotionPercent{Conveniences, 12, 7};
    static constexpr Field Convenience_AutoSavingMode{Conveniences, 19, 2};
    // After how many minutes without a touch battery saving starts, for each value of Convenience_AutoSavingMode; 0:
    // never. All settings windows name their buttons by it.
    static constexpr int MinutesUntilSaving[]{0, 5, 30, 60};
    static constexpr Field Convenience_SavingModeCancelWhenHit{Conveniences, 21, 1};
    static constexpr Field Convenience_JoystickUse{Conveniences, 22, 1};
    static constexpr Field Convenience_AwakeningSetting{Conveniences, 23, 1};
    static constexpr Field Convenience_TransformSetting{Conveniences, 24, 1},
        Convenience_SuhoSetting{Conveniences, 25, 1};
    static constexpr Field Convenience_ItemPickUpBroadCastHideName{Conveniences, 26, 1};
    static constexpr Field Convenience_CharacterHPBar{Conveniences, 27, 1};
    static constexpr Field Convenience_VillageBuff{Conveniences, 28, 1};
    // The older windows have a third choice: a value of OlderSettings::VillageBuffs.
    static constexpr Field Convenience_OlderVillageBuff{Pickups, 26, 2};
    static constexpr Field Convenience_SystemMsg{Conveniences, 29, 1};
    static constexpr Field Convenience_OtherPlayerSuhoShow{Conveniences, 31, 1};

    // --- The automatic search
    static constexpr Field Search_AutoSearch{Searches, 0, 1};
    static constexpr Field Search_AutoSearchTerm{Searches, 1, 2};
    static constexpr int SecondsBetweenSearches[]{3, 5, 10, 15}; // for each value of Search_AutoSearchTerm
    // Each kind of target has a switch, and filters that say which of them count.
    static constexpr Field Search_PCTarget{Searches, 3, 1}, Search_PC_Kwangsal{Searches, 4, 1},
        Search_PC_AttackTarget{Searches, 5, 1}, Search_PC_AlertTarget{Searches, 6, 1},
        Search_PC_MunpaMember{Searches, 7, 1}, Search_PC_AllianceMunpaMember{Searches, 8, 1},
        Search_PC_Guild{Searches, 9, 1}, Search_PC_Normal{Searches, 10, 1};
    static constexpr Field Search_HigherNpcTarget{Searches, 11, 1}, Search_HigherNpc_AttackTarget{Searches, 12, 1},
        Search_HigherNpc_Boss{Searches, 13, 1}, Search_HigherNpc_Elite{Searches, 14, 1};
    static constexpr Field Search_NormalNpcTarget{Searches, 15, 1}, Search_NormalNpc_AttackTarget{Searches, 16, 1},
        Search_NormalNpc_Quest{Searches, 17, 1}, Search_NormalNpc_FirstAttack{Searches, 18, 1},
        Search_NormalNpc_Normal{Searches, 19, 1};
    static constexpr Field Search_NPCSearchRange{Searches, 20, 2}; // 0 to 2: a range of the define table; 3: no limit

    // --- Fighting
    static constexpr Field Attack_OnlySkills{Searches, 25, 1}; // classes that need plain blows strike them all the same
    // The player's buffs go to himself, never to a selected player.
    static constexpr Field Buff_OnlyMyself{Searches, 30, 1};

    // --- Only of the older settings, and without a row in today's layouts
    static constexpr Field Older_Broadcast{Searches, 24, 1}, Older_HitAlarmVibration{Searches, 27, 1},
        Older_RelicOff{Searches, 29, 1};

    // --- Targets of automatic hunting
    using Targeting = SettingBit_Control_BattleTargeting;
    // Whether a kind of target comes first, such as AutoBattlePriority_QuestNpc, and its place in the order of all
    // BattleTargets, from 0.
    static constexpr Field ComesFirst(Targeting kind) { return FieldFrom(kind, 1); }
    static constexpr Field PlaceInOrder(Targeting kind) { return FieldFrom(OrderOf(kind), 3); }
    // The place as it counts: a kind that the game didn't have yet when the settings were saved has the same place in
    // them as another one, and comes behind it.
    static int PlaceOf(Targeting kind);
    // The number under which the place is known, such as AutoBattlePriority_QuestNpc_Order.
    static constexpr Targeting OrderOf(Targeting kind) { return static_cast<Targeting>(static_cast<int>(kind) + 1); }
    // Switches a field of ComesFirst; switching one on also ends Targeting_Off.
    static void AttackFirst(const Field& kind, bool on);
    static constexpr Field Targeting_Off{Pickups, 28, 1}; // 1: no kind of target comes first, whatever is switched on
    static constexpr Field TouchMove_On = FieldFrom(Targeting::TouchMove_On, 1),
                           AutoPK_On = FieldFrom(Targeting::AutoPK_On, 1);

    // --- Picking up, and dismantling at once
    // How heavy the bag may get until hunting stops; ItemRules::FullestBag knows the weight for each value.
    static constexpr Field DropItemGet_WeightLimit{Pickups, 0, 3};
    static constexpr Field DropItemGet_ManualGetGradeLimit{Pickups, 3, 2},
        DropItemGet_EquipItemGradeLimit{Pickups, 6, 2};
    static constexpr Field DropItemGet_ItemPriority{Pickups, 5, 1};
    static constexpr Field DropItemGet_Potion{Pickups, 8, 1}, DropItemGet_CraftingMaterial{Pickups, 9, 1},
        DropItemGet_UpgradeMaterial{Pickups, 10, 1}, DropItemGet_ConsumItem{Pickups, 11, 1},
        DropItemGet_EtcItem{Pickups, 12, 1}, DropItemGet_DogamItem{Pickups, 13, 1};
    // Both say whether items are dismantled, with opposite values. The server wants both of them; the client reads the
    // second.
    static constexpr Field DropItemGet_AutoDecompOff{Pickups, 14, 1}, DropItemGet_AutoDecompActive{Pickups, 15, 1};
    // What is dismantled, by kind and by rank; AutoDecompData reads it.
    static constexpr Field AutoDecomp_Equipment{Pickups, 16, 1}, AutoDecomp_Consumable{Pickups, 17, 1},
        AutoDecomp_Common{Pickups, 18, 1}, AutoDecomp_Uncommon{Pickups, 19, 1}, AutoDecomp_Rare{Pickups, 20, 1};
    static constexpr Field AutoDecomp_CollectibleToo{Pickups, 21, 1}, AutoDecomp_ReinforcedToo{Pickups, 22, 1};
    // AutoRules::PickupRange knows the range for each value.
    static constexpr Field DropItemGet_AutoGetItemRangeLimit{Pickups, 23, 2};

    // --- Alarms, and automatic answers to invitations to a party
    static constexpr Field Alarm_Mail{Alarms, 0, 1}, Alarm_Exchange{Alarms, 1, 1}, Alarm_Friend{Alarms, 2, 1},
        Alarm_MunpaMember{Alarms, 3, 1}, Alarm_Alert{Alarms, 4, 1}, Alarm_Hit{Alarms, 5, 1},
        Alarm_HpDanger{Alarms, 6, 2}, Alarm_Push{Alarms, 8, 1}, Alarm_NightPush{Alarms, 9, 1};
    enum Approval : uint32_t { OfNobody, OfFriendsAndClan, OfAll };
    static constexpr Field Alarm_AutoPartyInviteApproval{Alarms, 27, 2};
    enum Refusal : uint32_t { RefusesNobody, RefusesStrangers, RefusesAll };
    static constexpr Field Alarm_AutoPartyInviteReject{Alarms, 29, 2};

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
    // Frames per second, for each value of Camera_FPS. A third one needs a wider field.
    static constexpr int FrameRates[]{30, 60};
    static constexpr Field SkillEffect_Off = FieldFrom(Environment_2::SkillEffect_Off, 1),
                           Sinsu_Off = FieldFrom(Environment_2::Sinsu_Off, 1),
                           Transform_Off = FieldFrom(Environment_2::Transform_Off, 1);

    // --- The rest
    static constexpr Field ETC_HitAlarmRepeatTime{Others, 0, 8}; // seconds
    // The sliders of both settings windows go from the shortest to the longest time.
    static constexpr uint32_t ShortestHitAlarmPause = 5, LongestHitAlarmPause = 240;
    static constexpr Field ETC_HitAlarmSoundOff{Others, 9, 1};
    static bool HitAlarmSounds() { return !ETC_HitAlarmSoundOff.IsOn(); }
    static constexpr Field ETC_HideQuestArrow{Others, 10, 1};
    // Gems up to this grade can be joined by themselves; the bits behind the switch choose the grades.
    static constexpr Field ETC_AutoGemSynthesis{Others, 11, 1};
    static constexpr int BestGemJoinedAlone = 4;
    static constexpr Field ETC_GachaManualOpenGradeLimit{Others, 17, 2};
    static_assert(ETC_AutoGemSynthesis.First + BestGemJoinedAlone < ETC_GachaManualOpenGradeLimit.First,
                  "The next setting has the bit of that grade");
    // Results of draws are shown as cards, which the player turns over.
    static constexpr Field ETC_GachaCards{Others, 19, 1};
    // A new field gets its first bit in SettingBit_Environment_2, where all bits from 20 on are free.
};
