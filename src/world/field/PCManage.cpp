#include "world/field/PCManage.h"

#include "engine/Clock.h"
#include "engine/Log.h"
#include "game/GameMain.h"
#include "tables/DataHolder.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_PCInfo.h"
#include "world/field/AssetInfos.h"
#include "world/field/LeastUsed.h"

COMPONENT(PCManage, Component, FIELDS(), ACTIONS())

void PCManage::ChooseUsualBodies() {
    if (!strLimit_Man.empty() || !strLimit_Woman.empty()) return;
    constexpr int Swordsman = 1, Swordswoman = 2;
    const auto& bodies = TextDataHolder::GetTextData_PCInfo().m_dicTextData_PCInfo;
    if (const _TextData_PCInfo* man = bodies.Get(Swordsman)) strLimit_Man = man->strPC_InfoFile;
    if (const _TextData_PCInfo* woman = bodies.Get(Swordswoman)) strLimit_Woman = woman->strPC_InfoFile;
}

void PCManage::Started() {
    ChooseUsualBodies();
    Game().DeviceMemoryCheck();
    Game().PcInfoManaged_Dic = KeptBelow(Game().PcInfoLimitedCnt_Total);
}

void PCManage::ClearDic() {
    pcInforDic.Clear();
    pcAnimList.Clear();
    Changed.Fire();
}

std::shared_ptr<PCInfo> PCManage::GetPcInfo(std::string strControllers, PCSex sex, CharacterType type) {
    ChooseUsualBodies();
    if (!pcInforDic.Contains(strControllers)) {
        pcAnimList = pcInforDic.Keys();
        if (type != CharacterType::YOU && Game().PcInfoLimitedCnt_Total < pcAnimList.Count())
            strControllers = sex == PCSex::Woman ? strLimit_Woman : strLimit_Man;
    }
    if (!pcInforDic.Contains(strControllers)) {
        const std::shared_ptr<ContentPack>& pack = DataHolder::Instance().AssetBundle_PCParts;
        std::shared_ptr<PCInfo> loaded = pack ? pack->Load<PCInfo>(strControllers) : nullptr;
        if (!loaded) {
            Log::Error("{} 파일이 없습니다.", strControllers);
            return nullptr;
        }
        pcInforDic.Add(strControllers, {loaded, 0});
    }
    pcInforDic[strControllers].useTime = Clock::RealTime();
    std::shared_ptr<PCInfo> served = pcInforDic[strControllers].pcinfo;
    RemovePcInforDic(strControllers);
    Changed.Fire();
    return served;
}

void PCManage::RemovePcInforDic(const std::string& served) {
    DropLeastUsed(pcInforDic, served, Game().PcInfoManaged_Dic);
}
