/*
 * Hands out body descriptions by name. A request makes sure that the usual bodies are chosen, lets
 * BodyInPlaceOf settle the name, gets the entry through UseBody, then drops the least used ones
 * and fires Changed. A body that can't be had is logged and gives null, without trimming or
 * firing.
 */
#include "world/field/PCManage.h"

#include "engine/Log.h"
#include "game/GameMain.h"
#include "tables/DataHolder.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_PCInfo.h"
#include "world/field/AssetInfos.h"
#include "world/field/LeastUsed.h"

COMPONENT(PCManage, Component, FIELDS(), ACTIONS())

void PCManage::ChooseUsualBodies() {
    // One filled name is enough to skip the lookup, so names that are already set stay.
    if (!strLimit_Man.empty() || !strLimit_Woman.empty()) return;
    constexpr int Swordsman = 1, Swordswoman = 2;
    const auto& bodies = TextDataHolder::GetTextData_PCInfo().m_dicTextData_PCInfo;
    if (const _TextData_PCInfo* man = bodies.Get(Swordsman)) strLimit_Man = man->strPC_InfoFile;
    if (const _TextData_PCInfo* woman = bodies.Get(Swordswoman)) strLimit_Woman = woman->strPC_InfoFile;
}

void PCManage::Started() {
    ChooseUsualBodies();
    Game().DeviceMemoryCheck();
    // Worked out once here. Trimming goes by this stored number, while GetPcInfo reads the total
    // limit afresh at each request.
    Game().PcInfoManaged_Dic = KeptBelow(Game().PcInfoLimitedCnt_Total);
}

void PCManage::ClearDic() {
    pcInforDic.Clear();
    Changed.Fire();
}

std::shared_ptr<PCInfo> PCManage::GetPcInfo(const std::string& strControllers, PCSex sex, CharacterType type) {
    ChooseUsualBodies();
    const std::string& usual = sex == PCSex::Woman ? strLimit_Woman : strLimit_Man;
    const std::string name = BodyInPlaceOf(pcInforDic, strControllers, usual, Game().PcInfoLimitedCnt_Total, type);
    const PcAnimInfo* body = UseBody<PCInfo>(pcInforDic, name, DataHolder::Instance().AssetBundle_PCParts);
    if (!body) {
        Log::Error("{} 파일이 없습니다.", name);
        return nullptr;
    }
    // Taken before RemovePcInforDic changes the dictionary, since body may point into it.
    const std::shared_ptr<PCInfo> served = body->pcinfo;
    RemovePcInforDic(name);
    Changed.Fire();
    return served;
}

void PCManage::RemovePcInforDic(const std::string& served) {
    DropLeastUsed(pcInforDic, served, Game().PcInfoManaged_Dic);
}
