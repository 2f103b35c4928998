/*
 * Finds an NPC's description through its table row, loads it from the pack at the first request
 * and keeps a copy for each NPC number.
 */
#include "world/field/NPCManage.h"

#include "engine/Log.h"
#include "tables/DataHolder.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "world/field/AssetInfos.h"

COMPONENT(NPCManage, Component, FIELDS(), ACTIONS())

std::shared_ptr<NPCInfo> NPCManage::GetNpcInfo(int npcID) {
    // The row names the file to load, so a number without a row gives null, without a log line.
    const _TextData_NPCInfo_New* row = TextDataHolder::GetTextData_NPCInfo().Find(npcID);
    if (!row) return nullptr;
    if (const std::shared_ptr<NPCInfo>* known = npcInforDic.Find(npcID)) return *known;
    const std::shared_ptr<ContentPack>& pack = DataHolder::Instance().AssetBundle_NPCInfo;
    const std::shared_ptr<NPCInfo> loaded = pack ? pack->Load<NPCInfo>(row->strNPC_NPCInfoName) : nullptr;
    if (!loaded) {
        Log::Error("{} 파일이 없습니다.", row->strNPC_NPCInfoName);
        // Nothing is kept after a failed load, so the next request tries again.
        return nullptr;
    }
    // Several NPCs may share a description, but each knows its own row, whatever the file names.
    auto own = std::make_shared<NPCInfo>(*loaded);
    own->Index = npcID;
    return npcInforDic.Add(npcID, own);
}
