/*
 * Loads the art of a worn part from its pack when the name is first asked for, and serves it from
 * the dictionary afterwards.
 */
#include "world/field/ItemManage.h"

#include "engine/Log.h"
#include "tables/DataHolder.h"
#include "world/field/AssetInfos.h"

std::shared_ptr<PCPart> ItemManage::GetPcPart(const std::string& partName) {
    if (const std::shared_ptr<PCPart>* known = m_dicPCPart.Find(partName)) return *known;
    const std::shared_ptr<ContentPack>& pack = DataHolder::Instance().AssetBundle_PCParts;
    if (const std::shared_ptr<PCPart> loaded = pack ? pack->Load<PCPart>(partName) : nullptr)
        return m_dicPCPart.Add(partName, loaded);
    // Failures aren't kept, so each further request tries and logs again.
    Log::Error("{} : PCPart 파일이 없습니다.", partName);
    return nullptr;
}
