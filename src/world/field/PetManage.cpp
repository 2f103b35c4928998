/*
 * Hands out descriptions of pet bodies. The table row of the pet gives a file name, BodyInPlaceOf
 * may put the usual one in its place, and UseBody gets the entry. The least used are dropped
 * afterwards, but only while the own character has a pet.
 */
#include "world/field/PetManage.h"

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

void PetManage::ChooseUsualBody() {
    if (!strLimit_Name.empty()) return;
    // The file of the first row serves as the usual body, so the table must not be empty.
    // GetPetInfo has found a row before it comes here.
    strLimit_Name = TextDataHolder::GetTextData_SinSuInfo().m_dicTextData_SinSuInfo.First().Value->strSinSu_FileName;
}
std::shared_ptr<PetInfo> PetManage::GetPetInfo(int petID, CharacterType type) {
    const _TextData_SinSuInfo* row = TextDataHolder::GetTextData_SinSuInfo().m_dicTextData_SinSuInfo.Get(petID);
    // An unknown pet gives null without a word in the log, unlike a body that can't be had.
    if (!row) return nullptr;
    ChooseUsualBody();
    const std::string name =
        BodyInPlaceOf(petInforDic, row->strSinSu_FileName, strLimit_Name, Game().PetInfoLimitedCnt_Total, type);
    const PetAnimInfo* body = UseBody<PetInfo>(petInforDic, name, DataHolder::Instance().AssetBundle_PetInfo);
    if (!body) {
        Log::Error("PetManager AssetBundle_PetInfo.LoadAsset Error _ Tryed Name : {} / petID : {}", name, petID);
        Log::Error("{} 파일이 없습니다.", name);
        return nullptr;
    }
    // Held before the dictionary is trimmed, since body may point into it.
    const std::shared_ptr<PetInfo> served = body->petinfo;
    RemovePcInforDic(name);
    return served;
}

// Only while the own character has a pet.
void PetManage::RemovePcInforDic(const std::string& served) {
    const Ref<PC> own = OwnCharacter();
    // Null entries don't count, so a list of nothing but nulls drops no body.
    const auto isThere = [](const Ref<Pet>& pet) { return pet != nullptr; };
    if (own && std::ranges::any_of(own->list_myPet, isThere))
        DropLeastUsed(petInforDic, served, Game().PetInfoManaged_Dic);
}
