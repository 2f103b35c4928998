// Which model a player has: that of his class, of a transformation or of an awakening.
#include "game/rules/CharacterRules.h"

#include "game/GameMain.h"
#include "game/records/AppliedStates.h"
#include "protocol/Structures.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_PCInfo.h"
#include "tables/growth/TextData_AwakeTrans.h"
#include "tables/growth/TextData_TransformInfo.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

// An awakening hides a transformation, and a transformation hides the look of the class.
int CharacterRules::FindPcIndex(const PC_Info_New& pCInfo) {
    using enum PC_Info_New_Bit_Value;
    const auto read = [&](PC_Info_New_Bit_Value part) { return static_cast<int>(pCInfo.GetValue_Bit(part)); };
    const auto pCSex = static_cast<::PCSex>(read(PC_Info_New_Bit_Value::PCSex));
    const int i32OriginPcIndex = read(PCIndex);
    const bool bHideTransform = read(NoShowTransform) != 0, bHideAwakeTrans = read(HideAwakeTrans) != 0;
    const bool bAwakeTransComplete = read(AwakeTransAble_NodeOpen) != 0; // the character can use it now
    const int transform = bHideTransform ? 0 : read(TransformIndex),
              awakening = bAwakeTransComplete && !bHideAwakeTrans ? read(AwakeTransIndex) : 0;
    // 0 is none of them, even if a table has a row with that number.
    if (awakening != 0)
        if (const auto* row = TextDataHolder::GetTextData_AwakeTrans().m_dicTextData_AwakeTrans.Get(awakening))
            return pCSex == ::PCSex::Woman ? row->_i32PCIndex_WoMan : row->_i32PCIndex_Man;
    if (transform != 0)
        if (const auto* row = TextDataHolder::GetTextData_TransformInfo().m_dicTextData_TransformInfo.Get(transform))
            return row->strTransform_PcInfoID;
    return i32OriginPcIndex;
}

int CharacterRules::FindPcIndexTest() {
    const Ref<PC> own = OwnCharacter();
    return own ? FindPcIndex(own->pc_info_new) : 0;
}

std::string CharacterRules::GetControllerName(int pcID) {
    const auto& bodies = TextDataHolder::GetTextData_PCInfo().m_dicTextData_PCInfo;
    if (const _TextData_PCInfo* body = bodies.Get(pcID)) return body->strPC_InfoFile;
    return bodies.Empty() ? "" : bodies.begin()->Value->strPC_InfoFile;
}
