#include "ui/framework/WindowKinds.h"

#include "engine/Guard.h"
#include "ui/framework/UIManager.h"

namespace {
using Kind = enum_UICon;

std::unordered_map<int, WindowKinds::Opener>& Openers() {
    static std::unordered_map<int, WindowKinds::Opener> openers;
    return openers;
}
std::map<std::pair<int, int>, WindowKinds::Refresher>& Refreshers() {
    static std::map<std::pair<int, int>, WindowKinds::Refresher> refreshers;
    return refreshers;
}

// Opened by the generic opener. All others are only loaded by it: their launchers open them.
const std::set<Kind>& OpenedPlainly() {
    using enum enum_UICon;
    static const std::set<Kind> kinds{UICon_Charinfo,
                                      UICon_Setting,
                                      UICon_PVPBook,
                                      UICon_Exchange,
                                      UICon_Death,
                                      UICon_Ranking,
                                      UICon_Book_Item,
                                      UICon_Gacha,
                                      UICon_Buff,
                                      UICon_MiniInven,
                                      UICon_Transform,
                                      UICon_Suho,
                                      UICon_Confirm_GetheringGage,
                                      UICon_SlotAdd,
                                      UICon_Confirm_TradeList,
                                      UICon_Confirm_ItemQtx,
                                      UICon_Dungeon,
                                      UICon_Mugong,
                                      UICon_Mugong_New,
                                      UICon_New_ItemBook,
                                      UICon_EquipMent,
                                      UICon_Castle,
                                      UICon_Mission,
                                      UICon_MapSave,
                                      UICon_Confirm_MapNameEdit,
                                      UICon_ConfirmWin_SelectPartisan,
                                      UICon_Confirm_MultiOption,
                                      UICon_NPCTalk_Container,
                                      UICon_ConfirmWin_CheckTyping,
                                      UICon_Request,
                                      UICon_Confirm_CastleMsg,
                                      UICon_Confirm_CastleEnd,
                                      UICon_BossArea_Develop,
                                      UICon_SoulFire,
                                      UICon_Relics,
                                      UICon_SkillUpgrade,
                                      UICon_Mapae,
                                      UICon_SeasonPass,
                                      UICon_Confirm_OptionTrade,
                                      UICon_Confirm_BossAppearMsg,
                                      UICon_ConfirmWin_ToolTip,
                                      UICon_KeySetting,
                                      UICon_AnarchyRanking,
                                      UICon_TranscendenceItem,
                                      UICon_QuickCastle,
                                      UICon_Confirm_CashStorePopup,
                                      UICon_JobChange,
                                      UICon_Control_Coop_FieldBoss,
                                      UICon_Book_Record,
                                      UICon_Gem,
                                      UICon_AutoQUest_Notify,
                                      UICon_Confirm_AutoDecomposition,
                                      UICon_Emblem,
                                      UICon_GuideQuest,
                                      UICon_Quest,
                                      UICon_Chat,
                                      UICon_Friend,
                                      UICon_Mail,
                                      UICon_Skill,
                                      UICon_Book_NPC,
                                      UICon_Restore,
                                      UICon_WorldMap,
                                      UICon_Event,
                                      UICon_Munpa,
                                      UICon_GyeongMaek,
                                      UICon_EightStone,
                                      UICon_Camp,
                                      UICon_Training_List,
                                      UICon_Tax,
                                      UICon_Death_PartyDungeon,
                                      UICon_Siege,
                                      UICon_CS_GyeongMaek,
                                      UICon_ZodiacStone,
                                      UICon_Meditation};
    return kinds;
}
} // namespace

bool WindowKinds::SetOpener(enum_UICon kind, Opener open) {
    Openers()[static_cast<int>(kind)] = std::move(open);
    return true;
}
bool WindowKinds::SetRefresher(Refresh what, enum_UICon kind, Refresher refresh) {
    Refreshers()[{static_cast<int>(what), static_cast<int>(kind)}] = std::move(refresh);
    return true;
}

void WindowKinds::Open(UICon& window, enum_UICon kind, const WindowOpening& with) {
    auto own = Openers().find(static_cast<int>(kind));
    if (own != Openers().end())
        own->second(window, with);
    else if (OpenedPlainly().count(kind))
        window.Open();
}

void WindowKinds::Tell(Refresh what) {
    for (const auto& [asked, refresh] : Refreshers())
        if (asked.first == static_cast<int>(what)) Tell(what, static_cast<Kind>(asked.second));
}
void WindowKinds::Tell(Refresh what, enum_UICon kind) {
    UIManager& manager = *UIManager::instance;
    const auto found = Refreshers().find({static_cast<int>(what), static_cast<int>(kind)});
    if (found == Refreshers().end() || !manager.IsUIConActive(kind)) return;
    Guarded("refresh", [&] { found->second(*manager.Find<UICon>(kind)); });
}
