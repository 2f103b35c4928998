// Pools copies of materials, so that a model can change its look without changing the shared ones. The name of a copy
// ends with "(Pooled)".
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Material;

class MaterialPoolManager : public Component {
public:
    // --- (MaterialPoolManager.cpp)
    std::shared_ptr<Material> OutPool(const std::shared_ptr<Material>& originMaterial);
    void Pool(const std::shared_ptr<Material>& mat);
    void Refresh();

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
    float _destroyTime = 300, _refreshTime = 60; // seconds

protected:
    void Enabled() override;

private:
    Routine RefreshAgain();
};
