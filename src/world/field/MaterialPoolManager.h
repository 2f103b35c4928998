// Pools copies of materials, so that a model can change its look without changing the shared ones.
#pragma once

#include "engine/Containers.h"
#include "world/field/RefreshingPool.h"

class Material;

class MaterialPoolManager : public RefreshingPool {
public:
    // --- (MaterialPoolManager.cpp)
    std::shared_ptr<Material> OutPool(const std::shared_ptr<Material>& originMaterial);
    void Pool(const std::shared_ptr<Material>& mat);
    static bool IsPooled(const Material& material); // whether it is such a copy
    void Refresh() override;

    struct Idle {
        std::shared_ptr<Material> material;
        float destroyTime; // game time after which it may go
    };
    struct MaterialPool {
        std::shared_ptr<Material> originMaterial;
        List<Idle> _poolList; // the oldest first
        int _liveCount = 0;
    };
    Dictionary<std::string, MaterialPool> poolDic;
};
