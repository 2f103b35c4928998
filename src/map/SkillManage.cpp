#include "map/SkillManage.h"

#include "boot/SceneProcess.h"
#include "engine/Log.h"
#include "game/GameMain.h"
#include "tables/DataHolder.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "world/field/AssetInfos.h"

COMPONENT(SkillManage, Component, FIELDS(), ACTIONS())

std::shared_ptr<SkillInfo> SkillManage::GetSkillInfo(int skillID, int iSkillLevel) {
    constexpr int FirstOfMonsters = 100000001;
    const TextData_SKillInfo& table = TextDataHolder::GetTextData_SKillInfo();
    if (!table.m_dicTextData_SKillInfo_New.Contains(skillID)) {
        Log::Warning("SkillManage -  GetSkillInfo : 없는 스킬 인덱스요청 {}", skillID);
        return nullptr;
    }
    const _TextData_SKillInfo_New* row = table.GetBasicSkillData(skillID, iSkillLevel);
    if (!row) {
        Log::Warning("SkillManage -  GetSkillInfo : 없는 스킬 인덱스 레벨요청 {} / {}", skillID, iSkillLevel);
        return nullptr;
    }
    const std::string& name = row->SkillInfo_Name;
    if (const std::shared_ptr<SkillInfo>* known = Str_skillEffInfoDic.Find(name)) return *known;
    const std::shared_ptr<ContentPack>& pack = skillID >= FirstOfMonsters
                                                   ? DataHolder::Instance().AssetBundle_NPCSkillInfo
                                                   : DataHolder::Instance().AssetBundle_SkillInfo;
    if (std::shared_ptr<SkillInfo> loaded = pack ? pack->Load<SkillInfo>(name) : nullptr)
        return Str_skillEffInfoDic.Add(name, loaded);
    SceneProcess::SetLog(name + GameMain::GetAutoTranslate("SkillManage.GetSkillInfo.92.86", "파일이 없습니다."));
    Log::Error("{}파일이 없습니다.", name);
    return nullptr;
}
