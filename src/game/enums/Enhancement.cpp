#include "game/EnumNames.h"

EnumMembers MembersOf(UICon_Upgrade_MainTab) {
    using enum UICon_Upgrade_MainTab;
    static constexpr EnumMember members[] = {{Upgrade, "Upgrade"},      {MultyUpgrade, "MultyUpgrade"},
                                             {Repair, "Repair"},        {Ring_Enchant, "Ring_Enchant"},
                                             {Reforge, "Reforge"},      {FiveGemUpgrade, "FiveGemUpgrade"},
                                             {GemCombine, "GemCombine"}};
    return members;
}

EnumMembers MembersOf(UpgradeCon_OptionTrade_TradeCon_State) {
    using enum UpgradeCon_OptionTrade_TradeCon_State;
    static constexpr EnumMember members[] = {
        {Type7, "Type7"}, {Type6, "Type6"}, {Type5, "Type5"}, {TypeDefault, "TypeDefault"}};
    return members;
}

EnumMembers MembersOf(UpgradeCon_OptionTrade_TradeCon_Type) {
    using enum UpgradeCon_OptionTrade_TradeCon_Type;
    static constexpr EnumMember members[] = {{Normal, "Normal"}, {Save, "Save"}};
    return members;
}

EnumMembers MembersOf(UpgradeCon_OptionTrade_Reset_Type) {
    using enum UpgradeCon_OptionTrade_Reset_Type;
    static constexpr EnumMember members[] = {{Normal, "Normal"}, {Save, "Save"}, {My, "My"}};
    return members;
}

EnumMembers MembersOf(UICon_Confirm_OptionTrade_TradeCon_State) {
    using enum UICon_Confirm_OptionTrade_TradeCon_State;
    static constexpr EnumMember members[] = {
        {Type7, "Type7"}, {Type6, "Type6"}, {Type5, "Type5"}, {TypeDefault, "TypeDefault"}};
    return members;
}

EnumMembers MembersOf(UICon_Confirm_OptionTrade_TradeCon_Type) {
    using enum UICon_Confirm_OptionTrade_TradeCon_Type;
    static constexpr EnumMember members[] = {{Normal, "Normal"}, {Save, "Save"}};
    return members;
}

EnumMembers MembersOf(UICon_Confirm_OptionTrade_Reset_Type) {
    using enum UICon_Confirm_OptionTrade_Reset_Type;
    static constexpr EnumMember members[] = {{Normal, "Normal"}, {Save, "Save"}, {My, "My"}};
    return members;
}

EnumMembers MembersOf(ListItem_Upgrade_Type) {
    using enum ListItem_Upgrade_Type;
    static constexpr EnumMember members[] = {{None, "None"}, {MulityUpgrade, "MulityUpgrade"}};
    return members;
}

EnumMembers MembersOf(State_Type) {
    using enum State_Type;
    static constexpr EnumMember members[] = {{Destory, "Destory"}, {Down1, "Down1"},     {Down2, "Down2"},
                                             {Down3, "Down3"},     {Initial, "Initial"}, {Fail, "Fail"},
                                             {Success, "Success"}, {Damaga, "Damaga"}};
    return members;
}

EnumMembers MembersOf(UICon_Confirm_UpgradeResult_State) {
    using enum UICon_Confirm_UpgradeResult_State;
    static constexpr EnumMember members[] = {{Ready, "Ready"},
                                             {ServerWait, "ServerWait"},
                                             {Processing_After_ServerCallBack, "Processing_After_ServerCallBack"},
                                             {Closing, "Closing"},
                                             {CloseReady, "CloseReady"}};
    return members;
}

EnumMembers MembersOf(ResultType) {
    using enum ResultType;
    static constexpr EnumMember members[] = {
        {success, "success"}, {Fail, "Fail"}, {Destroy, "Destroy"}, {Error, "Error"}, {Protect, "Protect"}};
    return members;
}

EnumMembers MembersOf(UpgradeType) {
    using enum UpgradeType;
    static constexpr EnumMember members[] = {
        {ItemEnchant, "ItemEnchant"}, {RingEnchant, "RingEnchant"}, {FiveStorn, "FiveStorn"}, {SinSu, "SinSu"}};
    return members;
}

EnumMembers MembersOf(enum_EnchantMaterType) {
    using enum enum_EnchantMaterType;
    static constexpr EnumMember members[] = {{Material, "Material"}, {Lucky, "Lucky"}};
    return members;
}
