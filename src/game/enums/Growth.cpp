#include "game/EnumNames.h"

EnumMembers MembersOf(e_CheckCanGrowStar) {
    using enum e_CheckCanGrowStar;
    static constexpr EnumMember members[] = {{Success, "Success"},
                                             {NoneSuhoTextdata, "NoneSuhoTextdata"},
                                             {NoneItemTextdata, "NoneItemTextdata"},
                                             {NotHasSuho, "NotHasSuho"},
                                             {MaxStar, "MaxStar"},
                                             {NotEnughExp, "NotEnughExp"},
                                             {NotEnughItem, "NotEnughItem"}};
    return members;
}

EnumMembers MembersOf(e_Check_CanAwake_Page_Result) {
    using enum e_Check_CanAwake_Page_Result;
    static constexpr EnumMember members[] = {{Can_Awake, "Can_Awake"},
                                             {e_Check_All_NodeOpend, "e_Check_All_NodeOpend"},
                                             {e_CheckCost, "e_CheckCost"},
                                             {e_NeedItem_IndexError, "e_NeedItem_IndexError"},
                                             {e_CurruntAwakening, "e_CurruntAwakening"},
                                             {e_BeforePage_AllClear, "e_BeforePage_AllClear"},
                                             {ETCFaild, "ETCFaild"}};
    return members;
}

EnumMembers MembersOf(SuhoUITab) {
    using enum SuhoUITab;
    static constexpr EnumMember members[] = {
        {Info, "Info"},           {Grow, "Grow"},   {Scrap_Ready, "Scrap_Ready"}, {Sujib, "Sujib"}, {Retry, "Retry"},
        {Synthesis, "Synthesis"}, {Scrap, "Scrap"}, {Appearance, "Appearance"}};
    return members;
}

EnumMembers MembersOf(TransformUITab) {
    using enum TransformUITab;
    static constexpr EnumMember members[] = {
        {Info, "Info"}, {Synthesis, "Synthesis"}, {Sujib, "Sujib"}, {Appearance, "Appearance"}, {Retry, "Retry"}};
    return members;
}

EnumMembers MembersOf(SuhoSubUITab) {
    using enum SuhoSubUITab;
    static constexpr EnumMember members[] = {{All, "All"},       {Legend, "Legend"},     {Hero, "Hero"},
                                             {Rare, "Rare"},     {Uncommon, "Uncommon"}, {Common, "Common"},
                                             {Normal, "Normal"}, {Cash, "Cash"}};
    return members;
}

EnumMembers MembersOf(TransformSubUITab) {
    using enum TransformSubUITab;
    static constexpr EnumMember members[] = {{All, "All"},       {Legend, "Legend"},     {Hero, "Hero"},
                                             {Rare, "Rare"},     {Uncommon, "Uncommon"}, {Common, "Common"},
                                             {Normal, "Normal"}, {Cash, "Cash"}};
    return members;
}

EnumMembers MembersOf(Control_SuhoGrow_Select_enum_State) {
    using enum Control_SuhoGrow_Select_enum_State;
    static constexpr EnumMember members[] = {{_Idle, "_Idle"},
                                             {_Save_ToClose, "_Save_ToClose"},
                                             {_Save, "_Save"},
                                             {_AutoEquip, "_AutoEquip"},
                                             {_Close, "_Close"}};
    return members;
}

EnumMembers MembersOf(Control_SuhoGrow_Grow_e_State) {
    using enum Control_SuhoGrow_Grow_e_State;
    static constexpr EnumMember members[] = {{Ready, "Ready"},
                                             {Grow_Ready, "Grow_Ready"},
                                             {Grawoing, "Grawoing"},
                                             {GrowEnding, "GrowEnding"},
                                             {Close, "Close"}};
    return members;
}

EnumMembers MembersOf(Control_SuhoGrow_GrowStar_e_State) {
    using enum Control_SuhoGrow_GrowStar_e_State;
    static constexpr EnumMember members[] = {
        {Ready, "Ready"},       {Grow_Ready, "Grow_Ready"}, {Grow_ReadyServer, "Grow_ReadyServer"},
        {Grawoing, "Grawoing"}, {GrowEnding, "GrowEnding"}, {Close, "Close"}};
    return members;
}

EnumMembers MembersOf(GrowType) {
    using enum GrowType;
    static constexpr EnumMember members[] = {{Normal, "Normal"}, {Confirmed, "Confirmed"}};
    return members;
}

EnumMembers MembersOf(Control_SuhoGrow_Restart_e_State) {
    using enum Control_SuhoGrow_Restart_e_State;
    static constexpr EnumMember members[] = {{Ready, "Ready"},
                                             {Close, "Close"},
                                             {WaitServerRespone, "WaitServerRespone"},
                                             {ScrapAnimation, "ScrapAnimation"},
                                             {WaitConfirm, "WaitConfirm"}};
    return members;
}

EnumMembers MembersOf(enum_AppearanceType) {
    using enum enum_AppearanceType;
    static constexpr EnumMember members[] = {{Sinsu, "Sinsu"}, {Transform, "Transform"}};
    return members;
}

EnumMembers MembersOf(RegistType) {
    using enum RegistType;
    static constexpr EnumMember members[] = {{Add, "Add"}, {Delete, "Delete"}};
    return members;
}

EnumMembers MembersOf(SuhoIcon_e_State) {
    using enum SuhoIcon_e_State;
    static constexpr EnumMember members[] = {{Suho, "Suho"}, {Item, "Item"}, {None, "None"}};
    return members;
}

EnumMembers MembersOf(SuhoBookListType) {
    using enum SuhoBookListType;
    static constexpr EnumMember members[] = {{All, "All"}, {Achieved, "Achieved"}, {NotAchieved, "NotAchieved"}};
    return members;
}

EnumMembers MembersOf(Control_Transform_Engrave_e_State) {
    using enum Control_Transform_Engrave_e_State;
    static constexpr EnumMember members[] = {{Ready, "Ready"},
                                             {Engrave_ServerWait, "Engrave_ServerWait"},
                                             {Engrave_Effect, "Engrave_Effect"},
                                             {Engrave_Ending, "Engrave_Ending"},
                                             {Close, "Close"}};
    return members;
}

EnumMembers MembersOf(enum_SetToEngraveGroupType) {
    using enum enum_SetToEngraveGroupType;
    static constexpr EnumMember members[] = {
        {ToFirst, "ToFirst"},
        {RemainSameItem_If_It_Same_GroupIndex, "RemainSameItem_If_It_Same_GroupIndex"},
        {Auto, "Auto"},
        {RemainSameItem_If_It_Same_GroupIndex_And_HasItem, "RemainSameItem_If_It_Same_GroupIndex_And_HasItem"}};
    return members;
}

EnumMembers MembersOf(SinSuClass) {
    using enum SinSuClass;
    static constexpr EnumMember members[] = {{Normal, "Normal"}, {Middle, "Middle"}, {High, "High"}, {Rare, "Rare"},
                                             {Hero, "Hero"},     {Legend, "Legend"}, {All, "All"}};
    return members;
}

EnumMembers MembersOf(SinSuMainTab) {
    using enum SinSuMainTab;
    static constexpr EnumMember members[] = {
        {SinSu, "SinSu"}, {Combine, "Combine"}, {Collection, "Collection"}, {Confirmation, "Confirmation"}};
    return members;
}

EnumMembers MembersOf(RewardType) {
    using enum RewardType;
    static constexpr EnumMember members[] = {{Transform, "Transform"},
                                             {ZodiacStone, "ZodiacStone"},
                                             {Suho, "Suho"},
                                             {Gyeongmaek, "Gyeongmaek"},
                                             {Suho_Confirmed, "Suho_Confirmed"},
                                             {Mapae, "Mapae"},
                                             {Gem, "Gem"}};
    return members;
}

EnumMembers MembersOf(ConfirmType) {
    using enum ConfirmType;
    static constexpr EnumMember members[] = {
        {Null, "Null"}, {Mapae, "Mapae"}, {Sinsu, "Sinsu"}, {ZodiacStone, "ZodiacStone"}, {Transform, "Transform"}};
    return members;
}

EnumMembers MembersOf(Enum_Zodiac) {
    using enum Enum_Zodiac;
    static constexpr EnumMember members[] = {
        {Change, "Change"}, {Synthesis, "Synthesis"}, {Enforce, "Enforce"}, {Confirm, "Confirm"}, {None, "None"}};
    return members;
}

EnumMembers MembersOf(ZodiacGrade) {
    using enum ZodiacGrade;
    static constexpr EnumMember members[] = {{All, "All"},           {Normal, "Normal"}, {Common, "Common"},
                                             {Uncommon, "Uncommon"}, {Rare, "Rare"},     {Hero, "Hero"},
                                             {Legend, "Legend"}};
    return members;
}

EnumMembers MembersOf(EightStoneUITab) {
    using enum EightStoneUITab;
    static constexpr EnumMember members[] = {
        {Info, "Info"}, {Synthesis, "Synthesis"}, {Reinforcement, "Reinforcement"}, {Redraw, "Redraw"}, {None, "None"}};
    return members;
}

EnumMembers MembersOf(EightStoneSubUITab) {
    using enum EightStoneSubUITab;
    static constexpr EnumMember members[] = {{None, "None"}, {All, "All"},   {Legend, "Legend"}, {Hero, "Hero"},
                                             {Rare, "Rare"}, {High, "High"}, {Normal, "Normal"}};
    return members;
}

EnumMembers MembersOf(EightStoneGrade) {
    using enum EightStoneGrade;
    static constexpr EnumMember members[] = {{Normal, "Normal"}, {High, "High"},     {Rare, "Rare"},
                                             {Hero, "Hero"},     {Legend, "Legend"}, {End, "End"}};
    return members;
}

EnumMembers MembersOf(Enum_MapaeMainTab) {
    using enum Enum_MapaeMainTab;
    static constexpr EnumMember members[] = {{Info, "Info"},       {GrowUp, "GrowUp"},         {Engraving, "Engraving"},
                                             {Collect, "Collect"}, {Appearance, "Appearance"}, {Redraw, "Redraw"},
                                             {None, "None"}};
    return members;
}

EnumMembers MembersOf(Enum_MapaeGrade) {
    using enum Enum_MapaeGrade;
    static constexpr EnumMember members[] = {{All, "All"},           {Normal, "Normal"}, {Common, "Common"},
                                             {Uncommon, "Uncommon"}, {Rare, "Rare"},     {Hero, "Hero"},
                                             {Legend, "Legend"},     {Cash, "Cash"},     {None, "None"}};
    return members;
}

EnumMembers MembersOf(ENUM_MAPAE_REQUEST_TYPE) {
    using enum ENUM_MAPAE_REQUEST_TYPE;
    static constexpr EnumMember members[] = {{ENUM_MAPAE_EQUIP, "ENUM_MAPAE_EQUIP"},
                                             {ENUM_MAPAE_UNEQUIP, "ENUM_MAPAE_UNEQUIP"},
                                             {ENUM_MAPAE_DECOMPOSITION, "ENUM_MAPAE_DECOMPOSITION"},
                                             {ENUM_MAPAE_LOCK, "ENUM_MAPAE_LOCK"},
                                             {ENUM_MAPAE_EQUIP_SKIN, "ENUM_MAPAE_EQUIP_SKIN"},
                                             {ENUM_MAPAE_UNEQUIP_SKIN, "ENUM_MAPAE_UNEQUIP_SKIN"}};
    return members;
}

EnumMembers MembersOf(EngravingUpgradeType) {
    using enum EngravingUpgradeType;
    static constexpr EnumMember members[] = {{Enchant, "Enchant"}, {ValuePercent, "ValuePercent"}};
    return members;
}

EnumMembers MembersOf(EMBLEM_RANK) {
    using enum EMBLEM_RANK;
    static constexpr EnumMember members[] = {{SPECIAL, "SPECIAL"},   {NORMAL, "NORMAL"}, {MEDIUM, "MEDIUM"},
                                             {SUPERIOR, "SUPERIOR"}, {RARE, "RARE"},     {HERO, "HERO"},
                                             {LEGEND, "LEGEND"},     {MAX, "MAX"}};
    return members;
}

EnumMembers MembersOf(EMBLEM_SHAPE_TYPE) {
    using enum EMBLEM_SHAPE_TYPE;
    static constexpr EnumMember members[] = {{CLOSE, "CLOSE"},
                                             {FIGHTING_SPIRIT, "FIGHTING_SPIRIT"},
                                             {GUARDIAN, "GUARDIAN"},
                                             {MARTIAL_ARTS, "MARTIAL_ARTS"},
                                             {SEAL_MARTIAL_ARTS, "SEAL_MARTIAL_ARTS"}};
    return members;
}

EnumMembers MembersOf(SideTabType) {
    using enum SideTabType;
    static constexpr EnumMember members[] = {{Equip, "Equip"}, {Change, "Change"}};
    return members;
}

EnumMembers MembersOf(UICon_Gem_Color) {
    using enum UICon_Gem_Color;
    static constexpr EnumMember members[] = {{White, "White"},   {Green, "Green"},   {Blue, "Blue"},
                                             {Purple, "Purple"}, {Black, "Black"},   {Soil, "Soil"},
                                             {Red, "Red"},       {Yellow, "Yellow"}, {Max, "Max"}};
    return members;
}

EnumMembers MembersOf(UICon_Gem_Grade) {
    using enum UICon_Gem_Grade;
    static constexpr EnumMember members[] = {{Normal, "Normal"}, {Middle, "Middle"}, {High, "High"}, {Rare, "Rare"},
                                             {Hero, "Hero"},     {Legend, "Legend"}, {Max, "Max"}};
    return members;
}

EnumMembers MembersOf(SubtabType) {
    using enum SubtabType;
    static constexpr EnumMember members[] = {{All, "All"}, {Grade, "Grade"}, {Color, "Color"}, {Option, "Option"}};
    return members;
}

EnumMembers MembersOf(SelectMode) {
    using enum SelectMode;
    static constexpr EnumMember members[] = {{Normal, "Normal"}, {Bulk, "Bulk"}, {Max, "Max"}};
    return members;
}

EnumMembers MembersOf(enum_LineColor) {
    using enum enum_LineColor;
    static constexpr EnumMember members[] = {
        {Red, "Red"}, {Green, "Green"}, {Blue, "Blue"}, {White, "White"}, {Count, "Count"}};
    return members;
}

EnumMembers MembersOf(enum_LineNum) {
    using enum enum_LineNum;
    static constexpr EnumMember members[] = {{Top, "Top"}, {Left, "Left"}, {Right, "Right"}, {Count, "Count"}};
    return members;
}

EnumMembers MembersOf(enum_FortuneRequestType) {
    using enum enum_FortuneRequestType;
    static constexpr EnumMember members[] = {{Insert, "Insert"},       {Confirmed, "Confirmed"},
                                             {PresetAdd, "PresetAdd"}, {PresetChange, "PresetChange"},
                                             {Reset, "Reset"},         {UIOpen, "UIOpen"}};
    return members;
}

EnumMembers MembersOf(RelicIconState) {
    using enum RelicIconState;
    static constexpr EnumMember members[] = {{Lock, "Lock"}, {SubLock, "SubLock"}, {Unlock, "Unlock"}, {Open, "Open"}};
    return members;
}

EnumMembers MembersOf(Enum_RelicCondition) {
    using enum Enum_RelicCondition;
    static constexpr EnumMember members[] = {
        {NeedMoreCash, "NeedMoreCash"}, {Completed, "Completed"},
        {Unopened, "Unopened"},         {RestorePossible, "RestorePossible"},
        {Possible, "Possible"},         {AutoRestoreActivating, "AutoRestoreActivating"}};
    return members;
}

EnumMembers MembersOf(RelicSpriteType) {
    using enum RelicSpriteType;
    static constexpr EnumMember members[] = {{Unactivated, "Unactivated"}, {Low, "Low"},
                                             {Middle, "Middle"},           {High, "High"},
                                             {Extreme, "Extreme"},         {Max, "Max"}};
    return members;
}

EnumMembers MembersOf(RelicClass) {
    using enum RelicClass;
    static constexpr EnumMember members[] = {{Normal, "Normal"}, {Middle, "Middle"}, {High, "High"}, {Rare, "Rare"},
                                             {Hero, "Hero"},     {Legend, "Legend"}, {All, "All"}};
    return members;
}

EnumMembers MembersOf(RelicLockObject_STATE) {
    using enum RelicLockObject_STATE;
    static constexpr EnumMember members[] = {
        {Lock, "Lock"}, {Open, "Open"}, {Open2, "Open2"}, {Open3, "Open3"}, {Open4, "Open4"}};
    return members;
}

EnumMembers MembersOf(enum_RelicClimaxDropBox) {
    using enum enum_RelicClimaxDropBox;
    static constexpr EnumMember members[] = {{All, "All"}, {NoneClimax, "NoneClimax"}};
    return members;
}

EnumMembers MembersOf(RelicMainTab) {
    using enum RelicMainTab;
    static constexpr EnumMember members[] = {{Regist, "Regist"}, {Oblation, "Oblation"}};
    return members;
}

EnumMembers MembersOf(RelicResult) {
    using enum RelicResult;
    static constexpr EnumMember members[] = {{Restore, "Restore"}, {RestoreBack, "RestoreBack"}, {Fail, "Fail"}};
    return members;
}

EnumMembers MembersOf(ResultState) {
    using enum ResultState;
    static constexpr EnumMember members[] = {{Open, "Open"}, {Result, "Result"}, {End, "End"}};
    return members;
}

EnumMembers MembersOf(SoulFireInfoType) {
    using enum SoulFireInfoType;
    static constexpr EnumMember members[] = {{StepUp, "StepUp"}, {Enchant, "Enchant"}};
    return members;
}

EnumMembers MembersOf(e_SoundType) {
    using enum e_SoundType;
    static constexpr EnumMember members[] = {{Sound_On_EachNodeOpenTry, "Sound_On_EachNodeOpenTry"},
                                             {Sound_On_EachNodeOpen_Success, "Sound_On_EachNodeOpen_Success"},
                                             {Sound_On_EachNodeOpen_Fail, "Sound_On_EachNodeOpen_Fail"},
                                             {Sound_On_Whepone_End, "Sound_On_Whepone_End"},
                                             {Sound_On_NodeGroup_Open, "Sound_On_NodeGroup_Open"},
                                             {Sound_On_NodeGroup_Job, "Sound_On_NodeGroup_Job"},
                                             {Sound_On_Try_Fail_Not_Enough_Money, "Sound_On_Try_Fail_Not_Enough_Money"},
                                             {Sound_On_Avatar_Hide, "Sound_On_Avatar_Hide"},
                                             {Sound_On_Avatar_NotHide, "Sound_On_Avatar_NotHide"},
                                             {Sound_On_ClickPercentage, "Sound_On_ClickPercentage"}};
    return members;
}

EnumMembers MembersOf(Control_Awakening_Awake_IconCtrl_e_State) {
    using enum Control_Awakening_Awake_IconCtrl_e_State;
    static constexpr EnumMember members[] = {
        {Close, "Close"}, {NotSelect_NodeGroup, "NotSelect_NodeGroup"}, {Ready, "Ready"}, {Animating, "Animating"}};
    return members;
}

EnumMembers MembersOf(e_OpenState) {
    using enum e_OpenState;
    static constexpr EnumMember members[] = {
        {Ready, "Ready"}, {Selected, "Selected"}, {OpenAnim, "OpenAnim"}, {Opend, "Opend"}};
    return members;
}

EnumMembers MembersOf(enum_AwakenType) {
    using enum enum_AwakenType;
    static constexpr EnumMember members[] = {{Transform, "Transform"}, {Sinsu, "Sinsu"}};
    return members;
}

EnumMembers MembersOf(e_Select) {
    using enum e_Select;
    static constexpr EnumMember members[] = {
        {Close, "Close"}, {Geom, "Geom"}, {Do, "Do"}, {Spear, "Spear"}, {Claw, "Claw"}};
    return members;
}

EnumMembers MembersOf(e_Sound) {
    using enum e_Sound;
    static constexpr EnumMember members[] = {
        {On_Open, "On_Open"}, {On_AwakeSucess, "On_AwakeSucess"}, {On_AwakeRemove, "On_AwakeRemove"}};
    return members;
}

EnumMembers MembersOf(CHARACTER_STAT) {
    using enum CHARACTER_STAT;
    static constexpr EnumMember members[] = {{STR, "STR"}, {DEX, "DEX"}, {INT, "INT"}, {CON, "CON"},
                                             {WIS, "WIS"}, {CHA, "CHA"}, {ALL, "ALL"}};
    return members;
}

EnumMembers MembersOf(CLONE_MAIN_TAB) {
    using enum CLONE_MAIN_TAB;
    static constexpr EnumMember members[] = {{CLONE_INFO, "CLONE_INFO"}, {CLONE_SETTING, "CLONE_SETTING"}};
    return members;
}

EnumMembers MembersOf(UniqueEffectChangeState) {
    using enum UniqueEffectChangeState;
    static constexpr EnumMember members[] = {
        {None, "None"}, {Cant, "Cant"}, {Auto, "Auto"}, {False, "False"}, {True, "True"}};
    return members;
}
