/*
 * Serves copies of templates by name. OutPool finds or makes the pool of that name, which does the
 * copying, and Pool brings an object back to the pool that its name leads to. The first use of
 * either runs Init, which sets up the built-in templates; the others come out of the content packs
 * through GetPrefab. LiveCount follows what is handed out and taken back, and Refresh lets each
 * pool drop what was idle too long.
 */
#include "world/field/GOPoolManager.h"

#include "engine/Assets.h"
#include "engine/ContentPack.h"
#include "engine/Log.h"
#include "engine/SceneObject.h"
#include "engine/template/Templates.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"

COMPONENT(GOPoolManager, RefreshingPool, FIELDS(goPoolParent, defaultTemplates), ACTIONS())

void GOPoolManager::Init() {
    LiveCount = 0;
    initted = true;
    MaxLive = TextDataHolder::GetTextData_Define().Number("Particle_Limit", 500);
    for (const Ref<SceneObject>& builtIn : defaultTemplates) {
        const std::string& name = builtIn->Name();
        poolDic.Set(name, std::make_shared<GOPoolDicElem>(*this, name, builtIn));
    }
}

Ref<SceneObject> GOPoolManager::OutPool(const std::string& name, const Vector3& position, const Vector3& eulerAngles,
                                        const Ref<SceneObject>& parentGO) {
    if (!initted) Init();
    if (name.empty()) return nullptr;
    std::shared_ptr<GOPoolDicElem> pool = poolDic.Get(name);
    if (!pool) {
        pool = std::make_shared<GOPoolDicElem>(*this, name, nullptr);
        if (!pool->GetPrefab()) return nullptr; // keeps no pool, as HasData tells by them what there is
        poolDic.Add(name, pool);
    }
    Ref<SceneObject> out = pool->OutPool(position, Quaternion::Euler(eulerAngles), parentGO);
    if (out) ++LiveCount;
    return out;
}

// Position and rotation are those of tran, so the copy starts exactly on its parent.
Ref<SceneObject> GOPoolManager::OutPool(const std::string& name, const Ref<SceneObject>& tran) {
    return OutPool(name, tran->Position(), tran->Rotation().EulerAngles(), tran);
}

void GOPoolManager::Pool(const Ref<SceneObject>& go) {
    if (!initted) Init();
    std::shared_ptr<GOPoolDicElem> pool = poolDic.Get(go->Name());
    // An object whose name has no pool was not counted here, so it is destroyed and LiveCount
    // stays.
    if (!pool) return SceneObject::Destroy(go);
    // Checked before the counts change. Otherwise the same object would be in the list twice and
    // could be handed to two users.
    if (pool->IsIdle(go)) return Log::Error("{} was given back to its pool already", go->Name());
    --LiveCount;
    pool->Pool(go);
}

// Only an answer for the caller: OutPool itself goes on past the limit. With MaxLive 500, a count
// of 499 still gives true and 500 gives false.
bool GOPoolManager::CheckLive() {
    return LiveCount < MaxLive;
}

bool GOPoolManager::HasData(const std::string& strName) {
    return poolDic.Contains(strName);
}

// Asks the packs in their order, and the first that has the name wins. Its layout is registered
// under the name first, because Make then builds the template by that name.
Ref<SceneObject> GOPoolManager::GetPrefab(const std::string& name) {
    if (name.empty()) return nullptr;
    for (const std::shared_ptr<ContentPack>& pack : _AssetBundles) {
        std::shared_ptr<ObjectTemplate> found = pack ? pack->Load<ObjectTemplate>(name) : nullptr;
        if (!found) continue;
        Templates::SetLayout(name, found->Layout);
        // Below a hidden parent its parts don't start to live.
        Ref<SceneObject> shelf = Object().FindChild("Templates");
        if (!shelf) {
            shelf = SceneObject::Create("Templates", &Object());
            shelf->SetActive(false);
        }
        return Templates::Make(name, shelf);
    }
    return nullptr;
}

// A name that several packs hold is listed once for each of them.
List<std::string> GOPoolManager::TemplateNames() const {
    List<std::string> names;
    for (const std::shared_ptr<ContentPack>& pack : _AssetBundles)
        if (pack)
            for (const PackEntry& entry : pack->Entries())
                if (entry.Type == ObjectTemplate::PackType && !entry.Name.starts_with('*')) names.Add(entry.Name);
    return names;
}

void GOPoolManager::Refresh() {
    for (const std::shared_ptr<GOPoolDicElem>& pool : poolDic.Values()) pool->Refresh();
}

int GOPoolManager::pooledCount() const {
    int idle = 0;
    for (const auto& [name, pool] : poolDic) idle += pool->PoolCount();
    return idle;
}
