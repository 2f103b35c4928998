// What a caller passes to dialogs: functions, which they call with the player's answer, and UsualWords.
#pragma once

#include "engine/Callback.h"

class SceneObject;
class UICon_ConfirmWin_Explain;
struct OutcomeWords;
enum class enum_UICon : int32_t;

// A dialog that gets this as its title, or as the text of a button, shows its usual text there.
constexpr const char* UsualWords = "baseValue";

using Delegate_ConfirmReceive = Callback<void(bool bConfirm)>;
using Delegate_ConfirmReceive_Update = Delegate_ConfirmReceive;
using Delegate_ConfirmReceive_Type1 = Callback<void(bool confirm)>;
using Delegate_Confirm_OfflineMode_Alarm = Delegate_ConfirmReceive_Type1;
using Delegate_ConfirmReceive_ConnectType = Delegate_ConfirmReceive_Type1;
using Delegate_ConfirmReceive_EntireRegist = Delegate_ConfirmReceive_Type1;
using Delegate_Confirm_Check = Callback<void(bool confirm, bool bCheck)>;
using Dele_UICon_ConfirmWin_CheckTyping = Callback<void(bool bComfirm)>;
using Delegate_ConfirmReceive_Input3 = Callback<void(const std::string& input)>;
using Delegate_ConfirmReceive_Input5 = Callback<void(int64_t _Int64Cost)>; // the typed amount
using Delegate_ConfirmReceive_Cost = Callback<void(bool confirm)>;
using Delegate_ConfirmReceive_Cost_IncludeCheckBox = Callback<void(bool confirm, bool bCheck)>;
// ProcessProductID: the number of the sale on the market, as the dialog was given it.
using Delegate_Confirm_Win_Exchange = Callback<void(bool Confirm, uint32_t ProcessProductID)>;
using Delegate_Confirm_Win_ItemCheck = Callback<void(bool Confirm)>;
using Delegate_Confirm_Win_ItemCheck_IncludeCheck = Callback<void(bool Confirm, bool bCheck)>;
using Delegate_Confirm_Win_TradePassExchange =
    Callback<void(bool Confirm, uint32_t ProcessProductID, const std::string& strTradePass)>;
// SumPrice: for the whole stack; iTradeType: a value of MarketTrade; strTradePass: the password, if the sale has one.
using Delegate__Confirm_Exchange_Register =
    Callback<void(uint64_t unique, int Count, int SumPrice, int iTradeType, const std::string& strTradePass)>;
// iAddCount: how many; index: the goods' row in the shop; unique: the item to sell.
using Confirm_Calculator_Deal = Callback<void(int iAddCount, int index, uint64_t unique)>;
using ON_ConfirmWin_ExplainOpen = Callback<void(const Ref<UICon_ConfirmWin_Explain>& window)>;
using ON_ConfirmWin_Image_PopUp_Open = Callback<void()>;
using Delegate_ConfirmReceive_Offline = Callback<void(bool confirm)>;
using Delegate_ConfirmReceive_QuestAccept = Callback<void(bool confirm)>;
using Dele_UICon_Confirm_ReadyMessage = Callback<void(int i32Result)>; // a ReadyAnswer
using Dele_Confirm_SkillUpgarde = Callback<void(bool bConfirm, int Skillindex, uint64_t itemindex)>;
using Delegate_ConfirmReceive_TutorialQuest = Callback<void()>;
using Delegate_ConfirmReceive_Reward = Callback<void()>;
using Dele_Confirm_SuhoUpGradeResult_CallBack = Callback<void()>;
// See KnownUpgrade.
using Delegate__Confirm_UpgradeResult = Callback<OutcomeWords(int result, int detail, int index)>;
using Delegate_ConfirmReceive_UpgradeReward = Callback<void()>;
using Delegate_GachaReceive = Callback<void()>;
using Delegate_NpcTalkReceive = Callback<void(int order)>; // order: as the talk was started with
// bSkip: the player has skipped the talk; FromBackStory: he wants the one before.
using Delegate_NpcTalkReceive_AddBack = Callback<void(int order, bool bSkip, bool FromBackStory)>;
using Delegate_AfterUIOpen = Callback<void(enum_UICon uicon)>;
using Dele_GetSpine_Cor = Callback<void(const std::string& fileName, const Ref<SceneObject>& spine)>;
