// Operations of UIManager that are not written yet; a written one takes the place of its entry here.
#include "ui/framework/UIClickEffManager.h"
#include "ui/framework/UIManager.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] void UIManager::UIOpen_CharSelect(uint32_t) {
    NotBuilt("UIManager::UIOpen_CharSelect");
}
[[gnu::weak]] void UIManager::UIOpen_Chat_Wisper(int, uint32_t, const std::string&) {
    NotBuilt("UIManager::UIOpen_Chat_Wisper");
}
[[gnu::weak]] void UIManager::UIOpen_Chat_HrefLink(const std::shared_ptr<Chat_Hrf_Data>&) {
    NotBuilt("UIManager::UIOpen_Chat_HrefLink");
}
[[gnu::weak]] void UIManager::UIOpen_DetailItem(const std::shared_ptr<ItemLiveData_New>&,
                                                enum_UICon_Item_DetailOpenType) {
    NotBuilt("UIManager::UIOpen_DetailItem");
}
[[gnu::weak]] void UIManager::UIOpen_DetailItem(const std::shared_ptr<ItemLiveData_New>&,
                                                enum_UICon_Item_DetailOpenType, const Ref<UICon_Item_Detail>&) {
    NotBuilt("UIManager::UIOpen_DetailItem");
}
[[gnu::weak]] void UIManager::UIOpen_DetailItem(int, bool, int, enum_UICon_Item_DetailOpenType) {
    NotBuilt("UIManager::UIOpen_DetailItem");
}
[[gnu::weak]] void UIManager::UIOpen_AlchemyDetailItem_Index(int, bool, enum_UICon_Item_DetailOpenType) {
    NotBuilt("UIManager::UIOpen_AlchemyDetailItem_Index");
}
[[gnu::weak]] void UIManager::UIOpen_AlchemyDetailItem_liveData(const std::shared_ptr<ItemLiveData_New>&,
                                                                enum_UICon_Item_DetailOpenType) {
    NotBuilt("UIManager::UIOpen_AlchemyDetailItem_liveData");
}
[[gnu::weak]] void UIManager::UIOpen_EmblemDetailItem_liveData(const std::shared_ptr<ItemLiveData_New>&,
                                                               enum_UICon_Item_DetailOpenType) {
    NotBuilt("UIManager::UIOpen_EmblemDetailItem_liveData");
}
[[gnu::weak]] void UIManager::DefineChange() {
    NotBuilt("UIManager::DefineChange");
}
[[gnu::weak]] void UIManager::SetSaveMode(bool) {
    NotBuilt("UIManager::SetSaveMode");
}
[[gnu::weak]] void UIManager::AddChatData(int, int, const std::string&, const std::string&, uint32_t, uint32_t, int,
                                          bool) {
    NotBuilt("UIManager::AddChatData");
}
[[gnu::weak]] void UIManager::_AddChatData(int, int, const std::string&, const std::string&, uint32_t, uint32_t, int,
                                           bool) {
    NotBuilt("UIManager::_AddChatData");
}
[[gnu::weak]] void UIManager::AddChatData(int, int, const std::string&, const std::string&, float, float, uint32_t,
                                          uint32_t, int, bool) {
    NotBuilt("UIManager::AddChatData");
}
[[gnu::weak]] void UIManager::SetShowChatData(bool) {
    NotBuilt("UIManager::SetShowChatData");
}
[[gnu::weak]] std::string UIManager::GetBaseSystemChatName(enum_SystemChatType) {
    NotBuilt("UIManager::GetBaseSystemChatName");
    return {};
}
[[gnu::weak]] std::string UIManager::GetBaseSystemChatName(enum_SystemChatType, enum_TextColor) {
    NotBuilt("UIManager::GetBaseSystemChatName");
    return {};
}
[[gnu::weak]] void UIManager::Select_ScrollingText(const Ref<Text>&, int) {
    NotBuilt("UIManager::Select_ScrollingText");
}
[[gnu::weak]] void UIManager::MemoryUIActive() {
    NotBuilt("UIManager::MemoryUIActive");
}
[[gnu::weak]] void UIManager::MemoryUIUpdate() {
    NotBuilt("UIManager::MemoryUIUpdate");
}
[[gnu::weak]] void UIManager::PlusPC() {
    NotBuilt("UIManager::PlusPC");
}
[[gnu::weak]] void UIManager::MinusPC() {
    NotBuilt("UIManager::MinusPC");
}
[[gnu::weak]] void UIManager::OnClickAnimChange() {
    NotBuilt("UIManager::OnClickAnimChange");
}
[[gnu::weak]] void UIManager::ConfirmWin_EntireRegist(enum_BtnType, Delegate_ConfirmReceive_EntireRegist,
                                                      const List<int>&, ConfirmType, const std::string&,
                                                      const std::string&, const std::string&, const std::string&,
                                                      const std::string&, const std::string&) {
    NotBuilt("UIManager::ConfirmWin_EntireRegist");
}
[[gnu::weak]] void UIManager::Confirm_Win_Exchange(Delegate_Confirm_Win_Exchange, uint32_t,
                                                   const std::shared_ptr<ItemLiveData_New>&, const std::string&,
                                                   const std::string&, const std::string&, const std::string&, bool,
                                                   const std::string&) {
    NotBuilt("UIManager::Confirm_Win_Exchange");
}
[[gnu::weak]] void UIManager::Confirm_Win_ItemCheck(Delegate_Confirm_Win_ItemCheck,
                                                    const std::shared_ptr<ItemLiveData_New>&, int64_t,
                                                    const std::string&, const std::string&, const std::string&,
                                                    const std::string&, bool) {
    NotBuilt("UIManager::Confirm_Win_ItemCheck");
}
[[gnu::weak]] void UIManager::Confirm_Win_ItemCheck_IncludeCheckBox(Delegate_Confirm_Win_ItemCheck_IncludeCheck,
                                                                    const std::shared_ptr<ItemLiveData_New>&, int,
                                                                    const std::string&, const std::string&,
                                                                    const std::string&, const std::string&,
                                                                    const std::string&, bool) {
    NotBuilt("UIManager::Confirm_Win_ItemCheck_IncludeCheckBox");
}
[[gnu::weak]] void UIManager::Confirm_Win_TradePass(Delegate_Confirm_Win_TradePassExchange, const std::string&,
                                                    const std::string&, uint32_t) {
    NotBuilt("UIManager::Confirm_Win_TradePass");
}
[[gnu::weak]] void UIManager::ConfirmWin_Enrollment(Delegate__Confirm_Exchange_Register, uint32_t) {
    NotBuilt("UIManager::ConfirmWin_Enrollment");
}
[[gnu::weak]] void UIManager::ConfirmWin_ReadyMessage(Dele_UICon_Confirm_ReadyMessage, const std::string&, int, int) {
    NotBuilt("UIManager::ConfirmWin_ReadyMessage");
}
[[gnu::weak]] void UIManager::Confirm_Security(const std::string&, const std::string&, SocialLoginType) {
    NotBuilt("UIManager::Confirm_Security");
}
[[gnu::weak]] void UIManager::Confirm_ItemUse_Qtx(uint64_t, const std::shared_ptr<ItemLiveData_New>&) {
    NotBuilt("UIManager::Confirm_ItemUse_Qtx");
}
[[gnu::weak]] void UIManager::Confirm_ScrapAttainItem(int, int) {
    NotBuilt("UIManager::Confirm_ScrapAttainItem");
}
[[gnu::weak]] void UIManager::Confirm_SkillUpgrade(Dele_Confirm_SkillUpgarde, int, uint64_t, const std::string&,
                                                   const std::string&, const std::string&, const std::string&,
                                                   const std::string&, const std::string&, const std::string&) {
    NotBuilt("UIManager::Confirm_SkillUpgrade");
}
[[gnu::weak]] void UIManager::Confirm_StatFilter(const StatFilterSettingInfo&) {
    NotBuilt("UIManager::Confirm_StatFilter");
}
[[gnu::weak]] void UIManager::ConfirmWin_UpgradeResult(int, int, int, int, bool, Delegate__Confirm_UpgradeResult) {
    NotBuilt("UIManager::ConfirmWin_UpgradeResult");
}
[[gnu::weak]] void UIManager::ConfirmWin_UpgradeTry(UpgradeType, const Ref<UpgradeCon_Base>&,
                                                    const Ref<ItemIcon_New>&) {
    NotBuilt("UIManager::ConfirmWin_UpgradeTry");
}
[[gnu::weak]] void UIManager::ConfirmWin_SuhoUpgradeTry(UpgradeType, int, Dele_Confirm_SuhoUpGradeResult_CallBack,
                                                        Dele_Confirm_SuhoUpGradeResult_CallBack,
                                                        Dele_Confirm_SuhoUpGradeResult_CallBack) {
    NotBuilt("UIManager::ConfirmWin_SuhoUpgradeTry");
}
[[gnu::weak]] void UIManager::ConfirmWin_TranscendenceResult(const std::shared_ptr<ItemLiveData_New>&,
                                                             const _TextData_TranscendenceItemInfo*, int) {
    NotBuilt("UIManager::ConfirmWin_TranscendenceResult");
}
[[gnu::weak]] void UIManager::Confirm_Gacha(Delegate_GachaReceive, GachaType, SummonType, FakeType, GoodsType_Shop,
                                            const List<int>&, int, int, int, int, int) {
    NotBuilt("UIManager::Confirm_Gacha");
}
[[gnu::weak]] void UIManager::Confirm_MakeResult(int, int, int, int, int) {
    NotBuilt("UIManager::Confirm_MakeResult");
}
[[gnu::weak]] void UIManager::Confirm_DailyClearCheck(int, const List<int>&, const List<bool>&, const List<int>&) {
    NotBuilt("UIManager::Confirm_DailyClearCheck");
}
[[gnu::weak]] void UIManager::Confirm_PartyDungeonClearCheck(int, const List<int>&, const List<bool>&,
                                                             const List<int>&) {
    NotBuilt("UIManager::Confirm_PartyDungeonClearCheck");
}
[[gnu::weak]] void UIManager::Confirm_PartyDungeonResultCount() {
    NotBuilt("UIManager::Confirm_PartyDungeonResultCount");
}
[[gnu::weak]] void UIManager::Confirm_InfityTower_Result(int, const List<int>&, const List<int>&, const List<bool>&,
                                                         int64_t) {
    NotBuilt("UIManager::Confirm_InfityTower_Result");
}
[[gnu::weak]] void UIManager::Confirm_ForsakenLandRewardInfo(int, int64_t, const std::string&, const std::string&,
                                                             const std::string&) {
    NotBuilt("UIManager::Confirm_ForsakenLandRewardInfo");
}
[[gnu::weak]] void UIManager::ConfirmWin_Allability(const std::string&, const std::string&, int, int) {
    NotBuilt("UIManager::ConfirmWin_Allability");
}
[[gnu::weak]] void UIManager::ConfirmWin_GaChaProb(int) {
    NotBuilt("UIManager::ConfirmWin_GaChaProb");
}
[[gnu::weak]] void UIManager::ConfirmWin_SinsungProb(enum_SinsungType) {
    NotBuilt("UIManager::ConfirmWin_SinsungProb");
}
[[gnu::weak]] void UIManager::ConfirmWin_OptionTradeProb(int) {
    NotBuilt("UIManager::ConfirmWin_OptionTradeProb");
}
[[gnu::weak]] void UIManager::ConfirmWin_RecordOptionProb(int) {
    NotBuilt("UIManager::ConfirmWin_RecordOptionProb");
}
[[gnu::weak]] void UIManager::ConfirmWin_AlchemyProb(int, bool) {
    NotBuilt("UIManager::ConfirmWin_AlchemyProb");
}
[[gnu::weak]] void UIManager::ConfirmWin_FortuneProb(int) {
    NotBuilt("UIManager::ConfirmWin_FortuneProb");
}
[[gnu::weak]] void UIManager::ConfirmWin_MapaeProb(int, int) {
    NotBuilt("UIManager::ConfirmWin_MapaeProb");
}
[[gnu::weak]] void UIManager::ConfirmWin_SynthesisProb(enum_UICon) {
    NotBuilt("UIManager::ConfirmWin_SynthesisProb");
}
[[gnu::weak]] void UIManager::ConfirmWin_GemOptionProb(const _TextData_Gem*, bool) {
    NotBuilt("UIManager::ConfirmWin_GemOptionProb");
}
[[gnu::weak]] void UIManager::Confirm_UpgradeProb(const std::shared_ptr<ItemLiveData_New>&,
                                                  const Ref<ListItem_EnchantMaterial>&, bool, int) {
    NotBuilt("UIManager::Confirm_UpgradeProb");
}
[[gnu::weak]] void UIManager::ConfirmWin_FortuneAllSet(int) {
    NotBuilt("UIManager::ConfirmWin_FortuneAllSet");
}
[[gnu::weak]] void UIManager::ConfirmWin_GemAllSet(int) {
    NotBuilt("UIManager::ConfirmWin_GemAllSet");
}
[[gnu::weak]] void UIManager::ConfirmWin_OptionTrade(int) {
    NotBuilt("UIManager::ConfirmWin_OptionTrade");
}
[[gnu::weak]] void UIManager::ConfirmWin_ToolTip(int) {
    NotBuilt("UIManager::ConfirmWin_ToolTip");
}
[[gnu::weak]] void UIManager::Confirm_OptionTrade(const Ref<UpgradeCon_OptionTrade>&) {
    NotBuilt("UIManager::Confirm_OptionTrade");
}
[[gnu::weak]] void UIManager::Confirm_OptionTrade_Off() {
    NotBuilt("UIManager::Confirm_OptionTrade_Off");
}
[[gnu::weak]] void UIManager::ConfirmWin_Sinsung(enum_SinsungType, int) {
    NotBuilt("UIManager::ConfirmWin_Sinsung");
}
[[gnu::weak]] void UIManager::ConfirmWin_CollectionList(const std::shared_ptr<ItemLiveData_New>&) {
    NotBuilt("UIManager::ConfirmWin_CollectionList");
}
[[gnu::weak]] void UIManager::Confirm_SelectionRedraw(ConfirmType, int, int) {
    NotBuilt("UIManager::Confirm_SelectionRedraw");
}
[[gnu::weak]] void UIManager::Confirm_AwakenUICon(int, int) {
    NotBuilt("UIManager::Confirm_AwakenUICon");
}
[[gnu::weak]] void UIManager::Confirm_AwakenOptinListUICon(int, int) {
    NotBuilt("UIManager::Confirm_AwakenOptinListUICon");
}
[[gnu::weak]] void UIManager::Confirm_MeditationUICon() {
    NotBuilt("UIManager::Confirm_MeditationUICon");
}
[[gnu::weak]] void UIManager::Confirm_DungeonInfo(int, int, int) {
    NotBuilt("UIManager::Confirm_DungeonInfo");
}
[[gnu::weak]] void UIManager::Confirm_CastleDungeonInfo(int, int, int, int) {
    NotBuilt("UIManager::Confirm_CastleDungeonInfo");
}
[[gnu::weak]] void UIManager::Confirm_BossRaidInfo(int, int) {
    NotBuilt("UIManager::Confirm_BossRaidInfo");
}
[[gnu::weak]] void UIManager::Confirm_DropItem(int) {
    NotBuilt("UIManager::Confirm_DropItem");
}
[[gnu::weak]] void UIManager::Confirm_DropItemMunpaDungeon(int) {
    NotBuilt("UIManager::Confirm_DropItemMunpaDungeon");
}
[[gnu::weak]] void UIManager::Confirm_DropItemMunpaRaid(int) {
    NotBuilt("UIManager::Confirm_DropItemMunpaRaid");
}
[[gnu::weak]] void UIManager::Confirm_DropItemCooperate(int) {
    NotBuilt("UIManager::Confirm_DropItemCooperate");
}
[[gnu::weak]] void UIManager::Confirm_DPSDungeonRankList() {
    NotBuilt("UIManager::Confirm_DPSDungeonRankList");
}
[[gnu::weak]] void UIManager::Confirm_WaveDungeonCardList(const List<int>&) {
    NotBuilt("UIManager::Confirm_WaveDungeonCardList");
}
[[gnu::weak]] void UIManager::Confirm_WaveDungeonRankingList() {
    NotBuilt("UIManager::Confirm_WaveDungeonRankingList");
}
[[gnu::weak]] void UIManager::Confirm_MunpaRaidInfo(int, int) {
    NotBuilt("UIManager::Confirm_MunpaRaidInfo");
}
[[gnu::weak]] void UIManager::Confirm_ForsakenLandRankingInfo(int) {
    NotBuilt("UIManager::Confirm_ForsakenLandRankingInfo");
}
[[gnu::weak]] void UIManager::Confirm_CastleRankingInfo() {
    NotBuilt("UIManager::Confirm_CastleRankingInfo");
}
[[gnu::weak]] void UIManager::Confirm_CastleProclamation(int, int, int) {
    NotBuilt("UIManager::Confirm_CastleProclamation");
}
[[gnu::weak]] void UIManager::Confirm_CastleTariff(int) {
    NotBuilt("UIManager::Confirm_CastleTariff");
}
[[gnu::weak]] void UIManager::ConfirmWin_Mercenary(int, int, int) {
    NotBuilt("UIManager::ConfirmWin_Mercenary");
}
[[gnu::weak]] void UIManager::Confirm_CastleMsg(const std::string&, bool, CastleMsg_EffType, CastleMsg_ImgType) {
    NotBuilt("UIManager::Confirm_CastleMsg");
}
[[gnu::weak]] void UIManager::Confirm_BossAppearMsg(const std::string&, bool, CastleMsg_EffType, CastleMsg_ImgType) {
    NotBuilt("UIManager::Confirm_BossAppearMsg");
}
[[gnu::weak]] void UIManager::Confirm_RoundMsg(const std::string&) {
    NotBuilt("UIManager::Confirm_RoundMsg");
}
[[gnu::weak]] void UIManager::Confirm_CastleEndMsg(int, const std::string&) {
    NotBuilt("UIManager::Confirm_CastleEndMsg");
}
[[gnu::weak]] void UIManager::Confirm_BossHPUICon(const std::string&, float, uint32_t) {
    NotBuilt("UIManager::Confirm_BossHPUICon");
}
[[gnu::weak]] void UIManager::StageClearAlarmRepeat() {
    NotBuilt("UIManager::StageClearAlarmRepeat");
}
[[gnu::weak]] void UIManager::StageClearAlarm() {
    NotBuilt("UIManager::StageClearAlarm");
}
[[gnu::weak]] Ref<BadgeManager_New> UIManager::BadgeManager() {
    NotBuilt("UIManager::BadgeManager");
    return {};
}
[[gnu::weak]] void UIManager::WatchScreen() {}
[[gnu::weak]] void UIClickEffManager::UIEffect(const Ref<SceneObject>&) {
    NotBuilt("UIClickEffManager::UIEffect");
}
