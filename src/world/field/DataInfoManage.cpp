/*
 * Loads the look of a buff at its first request and hands out the same shared object afterwards. A
 * failure is logged but not remembered, so the next request for that name tries the pack again.
 */
#include "world/field/DataInfoManage.h"

#include "game/ClientInfo.h"
#include "game/GameMain.h"
#include "tables/DataHolder.h"
#include "world/field/AssetInfos.h"

std::shared_ptr<BuffInfo> DataInfoManage::GetBuffInfo(const std::string& Name) {
    if (const std::shared_ptr<BuffInfo>* known = BuffInfoDic.Find(Name)) return *known;
    const std::shared_ptr<ContentPack>& pack = DataHolder::Instance().AssetBundle_BuffInfo;
    std::shared_ptr<BuffInfo> loaded = pack ? pack->Load<BuffInfo>(Name) : nullptr;
    if (loaded) return BuffInfoDic.Add(Name, loaded);
    ClientInfo::SetLog(Name + GameMain::GetAutoTranslate("DataInfoManage.GetBuffInfo.22.62"));
    return nullptr;
}
