#include "world/field/PetManage.h"

#include "engine/Clock.h"
#include "engine/Log.h"
#include "game/GameMain.h"
#include "tables/DataHolder.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_SinSuInfo.h"
#include "world/PC.h"
#include "world/Pet.h"
#include "world/field/AssetInfos.h"
#include "world/field/FieldObjectManage.h"
#include "world/field/LeastUsed.h"

COMPONENT(PetManage, Component, FIELDS(), ACTIONS())

void PetManage::Started() {
    Game().DeviceMemoryCheck();
    Game().PetInfoManaged_Dic = KeptBelow(Game().PetInfoLimitedCnt_Total);
}

std::shared_ptr<PetInfo> PetManage::GetPetInfo(int petID, CharacterType type) {
    auto& beasts = TextDataHolder::GetTextData_SinSuInfo().m_dicTextData_SinSuInfo;
    const _TextData_SinSuInfo* row = beasts.Get(petID);
    if (!row) return nullptr;
    std::string name = row->strSinSu_FileName;
    if (!petInforDic.Contains(name)) {
        petAnimList = petInforDic.Keys();
        if (type != CharacterType::YOU && Game().PetInfoLimitedCnt_Total < petAnimList.Count()) {
            if (strLimit_Name.empty()) {
                const _TextData_SinSuInfo* usual = beasts.First().Value;
                strLimit_Name = usual->strSinSu_FileName;
                _i32Limit_Name_Index = usual->iSinSu_Index;
            }
            name = strLimit_Name;
        }
    }
    if (!petInforDic.Contains(name)) {
        const std::shared_ptr<ContentPack>& pack = DataHolder::Instance().AssetBundle_PetInfo;
        std::shared_ptr<PetInfo> loaded = pack ? pack->Load<PetInfo>(name) : nullptr;
        if (!loaded) {
            Log::Error("PetManager AssetBundle_PetInfo.LoadAsset Error _ Tryed Name : {} / petID : {}", name, petID);
            Log::Error("{} 파일이 없습니다.", name);
            return nullptr;
        }
        petInforDic.Add(name, {loaded, 0});
    }
    petInforDic[name].useTime = Clock::RealTime();
    std::shared_ptr<PetInfo> served = petInforDic[name].petinfo;
    RemovePcInforDic(name);
    return served;
}

// Only while the own character has a pet.
void PetManage::RemovePcInforDic(const std::string& served) {
    const Ref<PC> own = Game()._FieldObjectManage->myPC;
    const auto isThere = [](const Ref<Pet>& pet) { return pet != nullptr; };
    if (own && std::ranges::any_of(own->list_myPet, isThere))
        DropLeastUsed(petInforDic, served, Game().PetInfoManaged_Dic);
}
