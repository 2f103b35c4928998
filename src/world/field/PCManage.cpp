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
    Changed.Fire();
}

std::string PCManage::BodyInPlaceOf(const std::string& wanted, PCSex sex, CharacterType type) {
    if (pcInforDic.Contains(wanted)) return wanted;
    const bool hasRoom = pcInforDic.Count() <= Game().PcInfoLimitedCnt_Total;
    if (hasRoom || type == CharacterType::YOU) return wanted;
    return sex == PCSex::Woman ? strLimit_Woman : strLimit_Man;
}
bool PCManage::Load(const std::string& name) {
    const std::shared_ptr<ContentPack>& pack = DataHolder::Instance().AssetBundle_PCParts;
    const std::shared_ptr<PCInfo> loaded = pack ? pack->Load<PCInfo>(name) : nullptr;
    if (loaded)
        pcInforDic.Add(name, {loaded, 0});
    else
        Log::Error("{} 파일이 없습니다.", name);
    return loaded != nullptr;
}
std::shared_ptr<PCInfo> PCManage::GetPcInfo(const std::string& strControllers, PCSex sex, CharacterType type) {
    ChooseUsualBodies();
    const std::string name = BodyInPlaceOf(strControllers, sex, type);
    if (!pcInforDic.Contains(name) && !Load(name)) return nullptr;
    pcInforDic[name].useTime = Clock::RealTime();
    const std::shared_ptr<PCInfo> served = pcInforDic[name].pcinfo;
    RemovePcInforDic(name);
    Changed.Fire();
    return served;
}

void PCManage::RemovePcInforDic(const std::string& served) {
    DropLeastUsed(pcInforDic, served, Game().PcInfoManaged_Dic);
}
