/*
 * Lends out copies of materials, with one pool for each original name. OutPool gives the newest
 * idle copy or makes one, whose name is the original's with a fixed ending. Pool takes that ending
 * off to find the same pool again, so users must not rename a copy.
 */
#include "world/field/MaterialPoolManager.h"

#include "engine/Clock.h"
#include "engine/Log.h"
#include "engine/TextTools.h"
#include "engine/world/Material.h"

COMPONENT(MaterialPoolManager, RefreshingPool, FIELDS(), ACTIONS())

static const char* const Pooled = "(Pooled)"; // the end of the name of each copy

bool MaterialPoolManager::IsPooled(const Material& material) {
    return material.Name.find(Pooled) != std::string::npos;
}

std::shared_ptr<Material> MaterialPoolManager::OutPool(const std::shared_ptr<Material>& originMaterial) {
    MaterialPool& pool = poolDic.Ensure(originMaterial->Name);
    if (!pool.originMaterial) pool.originMaterial = originMaterial;
    ++pool._liveCount;
    while (!pool._poolList.Empty()) {
        std::shared_ptr<Material> last = pool._poolList[pool._poolList.Count() - 1].material;
        pool._poolList.RemoveAt(pool._poolList.Count() - 1);
        if (last) return last;
        Log::Error("풀에서 꺼냈더니 Null이다.");
    }
    std::shared_ptr<Material> made = Material::Copy(*pool.originMaterial);
    made->Name = pool.originMaterial->Name + Pooled;
    return made;
}

void MaterialPoolManager::Pool(const std::shared_ptr<Material>& mat) {
    // A copy named "Skin(Pooled)" goes back to the pool "Skin".
    MaterialPool& pool = poolDic.Ensure(ReplaceAll(mat->Name, Pooled, ""));
    if (!pool.originMaterial) pool.originMaterial = mat;
    // A second return is refused before the count falls, so that no two users get the same copy.
    for (const Idle& idle : pool._poolList)
        if (idle.material == mat) return Log::Error("{} was given back to its pool already", mat->Name);
    --pool._liveCount;
    pool._poolList.Add({mat, Clock::GameTime() + _destroyTime});
}

void MaterialPoolManager::Refresh() {
    // Goes by the keys, as pools are removed on the way. A pool stays while a copy is in use, even
    // with none idle.
    for (const std::string& name : poolDic.Keys()) {
        MaterialPool& pool = poolDic[name];
        while (!pool._poolList.Empty() && pool._poolList[0].destroyTime < Clock::GameTime()) pool._poolList.RemoveAt(0);
        if (pool._liveCount < 1 && pool._poolList.Empty()) poolDic.Remove(name);
    }
}
