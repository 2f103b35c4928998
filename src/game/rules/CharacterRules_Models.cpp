#include "game/rules/CharacterRules.h"

#include "engine/Log.h"
#include "game/GameMain.h"
#include "game/records/AppliedStates.h"
#include "game/records/Quests.h"
#include "protocol/Structures.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_PCInfo.h"
#include "tables/growth/TextData_AwakeTrans.h"
#include "tables/growth/TextData_TransformInfo.h"
#include "ui/castles/factions/UICon_ConfirmWin_SelectPartisan.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/dialogs/JobDialogs.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

// An awakening goes before a transformation, and that before the look of the class.
int CharacterRules::FindPcIndex(PCSex pCSex, int i32OriginPcIndex, int i32TransformIndex, int i32AwakeTransIndex) {
    if (i32AwakeTransIndex != 0)
        if (const _TextData_AwakeTrans* row =
                TextDataHolder::GetTextData_AwakeTrans().m_dicTextData_AwakeTrans.Get(i32AwakeTransIndex))
            return pCSex == PCSex::Woman ? row->_i32PCIndex_WoMan : row->_i32PCIndex_Man;
    if (i32TransformIndex != 0)
        if (const _TextData_TransformInfo* row =
                TextDataHolder::GetTextData_TransformInfo().m_dicTextData_TransformInfo.Get(i32TransformIndex))
            return row->strTransform_PcInfoID;
    return i32OriginPcIndex;
}

int CharacterRules::FindPcIndex(PCSex pCSex, int i32OriginPcIndex, int i32TransformIndex, bool bHideTransform,
                                int i32AwakeTransIndex, bool bHideAwakeTrans, bool bAwakeTransComplete) {
    return FindPcIndex(pCSex, i32OriginPcIndex, bHideTransform ? 0 : i32TransformIndex,
                       bAwakeTransComplete && !bHideAwakeTrans ? i32AwakeTransIndex : 0);
}

int CharacterRules::FindPcIndex(const PC_Info_New& pCInfo) {
    using enum PC_Info_New_Bit_Value;
    const auto read = [&](PC_Info_New_Bit_Value part) { return static_cast<int>(pCInfo.GetValue_Bit(part)); };
    return FindPcIndex(static_cast<::PCSex>(read(PC_Info_New_Bit_Value::PCSex)), read(PCIndex), read(TransformIndex),
                       read(NoShowTransform) != 0, read(AwakeTransIndex), read(HideAwakeTrans) == 1,
                       read(AwakeTransAble_NodeOpen) != 0);
}

std::string CharacterRules::GetControllerName(int pcID) {
    const auto& bodies = TextDataHolder::GetTextData_PCInfo().m_dicTextData_PCInfo;
    if (const _TextData_PCInfo* body = bodies.Get(pcID)) return body->strPC_InfoFile;
    if (BasicGetControllerName.empty() && !bodies.Empty()) BasicGetControllerName = bodies.Values()[0]->strPC_InfoFile;
    return BasicGetControllerName;
}

// --- Quests that let the player choose

void CharacterRules::_3st_Low_ChgCharactor_Select(int QuestIndex) {
    const auto choose = [QuestIndex](bool Confirm, int Value) {
        if (Confirm && Game().mainQuest && Game().mainQuest->iQuestIndex == QuestIndex)
            Game().networkMain->QuestProcess(4, QuestIndex, 0, Value + 1, true);
    };
    Game().UIManager_->UIOpen(enum_UICon::UICon_ConfirmWin_Low_3st_JobSelect, [choose](enum_UICon kind) {
        const auto window = Game().UIManager_->Find<UICon_ConfirmWin_Low_3st_JobSelect>(kind);
        window->Open();
        window->Set(choose);
    });
}
void CharacterRules::SelectPartisan_Quest(int QuestIndex) {
    UICon_ConfirmWin_SelectPartisan::Choose([QuestIndex](bool Confirm, uint32_t, PCPartisan_2914K e_Result) {
        if (!Confirm) return;
        Game().networkMain->QuestProcess(1, QuestIndex, 0, ToInt(e_Result), true);
        Log::Info("Quest {}: the player goes with {}", QuestIndex, EnumName(e_Result));
    });
}
