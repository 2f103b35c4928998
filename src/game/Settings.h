// The player's choices. They live as fields of a few bits in the settings words, which the server keeps for the
// character; each is named here with its word, its first bit and its width.
//
//     if (Settings::Convenience_VillageBuff.IsOn()) ...
//     Settings::Convenience_HpPotionPercent.Write(70);    holds at once; the next NetworkMain::SaveSetting sends it
#pragma once

#include "engine/Standard.h"

struct SettingField {
    int Word, First, Bits;
    uint32_t Read() const; // 0 as long as the server has not sent the words
    bool IsOn() const { return Read() != 0; }
    void Write(uint32_t value) const; // keeps to its own bits
};

struct Settings {
    using Field = SettingField;
    // Those that rows of a layout choose by their name (SettingChoice).
    static const Field& Named(std::string_view name);

    // --- Convenience, potions, battery
    static constexpr Field Convenience_MannerMode{0, 0, 1};
    static constexpr Field Convenience_AutoBattleRange{0, 1, 2}; // 0 any, else from the defines
    static constexpr Field Convenience_HpPotionAutoUse{0, 3, 1}, Convenience_HpPotionPercent{0, 4, 7};
    static constexpr Field Convenience_MpPotionAutoUse{0, 11, 1}, Convenience_MpPotionPercent{0, 12, 7};
    static constexpr Field Convenience_AutoSavingMode{0, 19, 2}; // after 5, 30, 60 minutes
    static constexpr Field Convenience_SavingModeCancelWhenHit{0, 21, 1};
    static constexpr Field Convenience_JoystickUse{0, 22, 1};
    static constexpr Field Convenience_AwakeningSetting{0, 23, 1};
    static constexpr Field Convenience_TransformSetting{0, 24, 1}, Convenience_SuhoSetting{0, 25, 1};
    static constexpr Field Convenience_ItemPickUpBroadCastHideName{0, 26, 1};
    static constexpr Field Convenience_CharacterHPBar{0, 27, 1};
    static constexpr Field Convenience_VillageBuff{0, 28, 1};
    static constexpr Field Convenience_SystemMsg{0, 29, 1};
    static constexpr Field Convenience_OtherPlayerSuhoShow{0, 31, 1};

    // --- The automatic search
    static constexpr Field Search_AutoSearch{1, 0, 1};
    static constexpr Field Search_AutoSearchTerm{1, 1, 2}; // 3, 5, 10, 15 seconds
    static constexpr Field Search_PCTarget{1, 3, 1}, Search_HigherNpcTarget{1, 11, 1}, Search_NormalNpcTarget{1, 15, 1};
    // What counts of each, a bit for every filter.
    static constexpr Field Search_PC_Kwangsal{1, 4, 1}, Search_HigherNpc_AttackTarget{1, 12, 1},
        Search_NormalNpc_AttackTarget{1, 16, 1};
    static constexpr Field Search_NPCSearchRange{1, 20, 2}; // from the defines; 3 any

    // --- Fighting
    static constexpr Field Attack_OnlySkills{1, 25, 1}; // some classes strike plain blows all the same
    static constexpr Field Buff_OnlyMyself{1, 30, 1};   // not whoever is chosen

    // --- Whom automatic hunting attacks first is in word 2, by SettingBit_Control_BattleTargeting
    static void AttackFirst(const Field& kind, bool on); // on also ends Targeting_Off
    static constexpr Field Targeting_Off{3, 28, 1};      // none of them, whatever is chosen there
    static constexpr Field TouchMove_On{2, 24, 1}, AutoPK_On{2, 25, 1};

    // --- Picking up, and dismantling at once
    static constexpr Field DropItemGet_WeightLimit{3, 0, 3}; // 87, 70, 75, 80, 85 %
    static constexpr Field DropItemGet_ManualGetGradeLimit{3, 3, 2}, DropItemGet_EquipItemGradeLimit{3, 6, 2};
    static constexpr Field DropItemGet_ItemPriority{3, 5, 1};
    static constexpr Field DropItemGet_Potion{3, 8, 1}, DropItemGet_CraftingMaterial{3, 9, 1},
        DropItemGet_UpgradeMaterial{3, 10, 1}, DropItemGet_ConsumItem{3, 11, 1}, DropItemGet_EtcItem{3, 12, 1},
        DropItemGet_DogamItem{3, 13, 1};
    // Whether things are dismantled: the server keeps it both ways round, and the client reads the second.
    static constexpr Field DropItemGet_AutoDecompOff{3, 14, 1}, DropItemGet_AutoDecompActive{3, 15, 1};
    static constexpr Field DropItemGet_AutoGetItemRangeLimit{3, 23, 2}; // 7 tiles, else from the defines

    // --- Alarms, and what answers invitations to parties
    static constexpr Field Alarm_Mail{4, 0, 1}, Alarm_Exchange{4, 1, 1}, Alarm_Friend{4, 2, 1},
        Alarm_MunpaMember{4, 3, 1}, Alarm_Alert{4, 4, 1}, Alarm_Hit{4, 5, 1}, Alarm_HpDanger{4, 6, 2},
        Alarm_Push{4, 8, 1}, Alarm_NightPush{4, 9, 1};
    enum Approval : uint32_t { OfNobody, OfFriendsAndClan, OfAll };
    static constexpr Field Alarm_AutoPartyInviteApproval{4, 27, 2};
    enum Refusal : uint32_t { RefusesNobody, RefusesStrangers, RefusesAll };
    static constexpr Field Alarm_AutoPartyInviteReject{4, 29, 2};

    // --- Sound and graphics. Volumes are in percent.
    static constexpr Field Sound_Bgm{5, 0, 1}, Sound_BgmVolum{5, 1, 7}, Sound_Effect{5, 8, 1},
        Sound_EffectVolum{5, 9, 7}, Sound_Alarm{5, 16, 1}, Sound_AlarmVolum{5, 17, 7};
    static constexpr Field Texture_Quality{5, 24, 2}, CastleEffect{5, 26, 2};
    static constexpr Field Sound_Effect_Distinction{7, 0, 1}, Sound_Effect_DistinctionVolume{7, 1, 7};
    static constexpr Field Camera_Shake{7, 8, 1}, Camera_ShakeValue{7, 9, 7}, Camera_FPS{7, 16, 1};
    static constexpr Field SkillEffect_Off{7, 17, 1}, Sinsu_Off{7, 18, 1}, Transform_Off{7, 19, 1};

    // --- The rest
    static constexpr Field ETC_HitAlarmRepeatTime{6, 0, 8}; // seconds
    static constexpr Field ETC_HitAlarmSoundOff{6, 9, 1};
    static constexpr Field ETC_HideQuestArrow{6, 10, 1};
    static constexpr Field ETC_AutoGemSynthesis{6, 11, 1}; // followed by a bit for each grade
    static constexpr Field ETC_GachaManualOpenGradeLimit{6, 17, 2};
    static constexpr Field ETC_GachaCards{6, 19, 1}; // draws are shown as cards that are held
    // New ones go on here, with {7, 20, ...}: behind that the last word is free.
};
