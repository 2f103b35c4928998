// The answers of dialogs: what a caller hands to a launcher and gets called with when the player decides.
#pragma once

#include "engine/Ref.h"

class SceneObject;
class UICon_ConfirmWin_Explain;
enum class enum_UICon : int32_t;

using Delegate_ConfirmReceive = std::function<void(bool bConfirm)>;
using Delegate_ConfirmReceive_Type1 =
    std::function<void(bool confirm, bool check, int val1, int val2, int val3, const std::string& input)>;
using Delegate_Confirm_OfflineMode_Alarm = Delegate_ConfirmReceive_Type1;
using Delegate_ConfirmReceive_ConnectType = Delegate_ConfirmReceive_Type1;
using Delegate_ConfirmReceive_EntireRegist = Delegate_ConfirmReceive_Type1;
using Delegate_Confirm_Check = std::function<void(bool confirm, bool bCheck)>;
using Dele_UICon_ConfirmWin_CheckTyping = std::function<void(bool bComfirm)>;
using Delegate_ConfirmReceive_Input3 = std::function<void(const std::string& input)>;
using Delegate_ConfirmReceive_Input5 = std::function<void(int64_t _Int64Cost)>;
using Delegate_ConfirmReceive_Cost = std::function<void(bool confirm)>;
using Delegate_ConfirmReceive_Cost_IncludeCheckBox = std::function<void(bool confirm, bool bCheck)>;
using Delegate_Confirm_Win_Exchange = std::function<void(bool Confirm, uint32_t ProcessProductID)>;
using Delegate_Confirm_Win_ItemCheck = std::function<void(bool Confirm)>;
using Delegate_Confirm_Win_ItemCheck_IncludeCheck = std::function<void(bool Confirm, bool bCheck)>;
using Delegate_Confirm_Win_TradePassExchange =
    std::function<void(bool Confirm, uint32_t ProcessProductID, const std::string& strTradePass)>;
using Delegate__Confirm_Exchange_Register =
    std::function<void(uint64_t unique, int Count, int SumPrice, int iTradeType, const std::string& strTradePass)>;
using Confirm_Calculator_Deal = std::function<void(int iAddCount, int index, uint64_t unique)>;
using ON_ConfirmWin_ExplainOpen = std::function<void(const Ref<UICon_ConfirmWin_Explain>& window)>;
using ON_ConfirmWin_Image_PopUp_Open = std::function<void()>;
using Delegate_ConfirmReceive_Offline = std::function<void(bool confirm)>;
using Delegate_ConfirmReceive_QuestAccept = std::function<void(bool confirm)>;
using Dele_UICon_Confirm_ReadyMessage = std::function<void(int i32Result)>;
using Dele_Confirm_SkillUpgarde = std::function<void(bool bConfirm, int Skillindex, uint64_t itemindex)>;
using Delegate_ConfirmReceive_TutorialQuest = std::function<void()>;
using Delegate_ConfirmReceive_Reward = std::function<void()>;
using Dele_Confirm_SuhoUpGradeResult_CallBack = std::function<void()>;
using Delegate__Confirm_UpgradeResult = std::function<void(int result, int detail, int index)>;
using Delegate_ConfirmReceive_UpgradeReward = std::function<void()>;
using Delegate_GachaReceive = std::function<void()>;
using Delegate_NpcTalkReceive = std::function<void(int order)>;
using Delegate_AfterUIOpen = std::function<void(enum_UICon uicon)>;
using Dele_GetSpine_Cor = std::function<void(const std::string& fileName, const Ref<SceneObject>& spine)>;
