// Hands out copies of templates by their name and takes them back, so that a busy field makes few new objects. An
// object must keep the name that its pool gave it.
#pragma once

#include "engine/Containers.h"
#include "engine/Math.h"
#include "world/field/RefreshingPool.h"

class ContentPack;
class GOPoolManager;

struct GOPoolItem {
    Ref<SceneObject> pooledObject;
    float destroyTime; // game time after which it may go
};

// The pool of one template.
class GOPoolDicElem {
public:
    // --- (GOPoolDicElem.cpp)
    // A built-in template is kept for good. Other templates are looked up when they are needed.
    GOPoolDicElem(GOPoolManager& owner, std::string objName, const Ref<SceneObject>& builtIn);
    Ref<SceneObject> OutPool(const Vector3& position, const Quaternion& rot, const Ref<SceneObject>& parent);
    void Pool(const Ref<SceneObject>& obj);
    void Refresh();
    Ref<SceneObject> PoolParent();
    Ref<SceneObject> GetPrefab();
    int PoolCount() const { return _poolList.Count(); }
    bool IsIdle(const Ref<SceneObject>& obj) const; // was given back already

private:
    GOPoolManager& _owner;
    std::string _objName;
    List<GOPoolItem> _poolList; // idle ones, the oldest first
    void AddIdle(const Ref<SceneObject>& obj, float lifetime);
    Ref<SceneObject> TakeIdle(); // none if there is none

    Ref<SceneObject> _poolParent, Prefab;
    bool isImmortal; // has a built-in one
    int _liveCount = 0;
};

class GOPoolManager : public RefreshingPool {
public:
    // --- (GOPoolManager.cpp)
    // None when there is no template of that name.
    Ref<SceneObject> OutPool(const std::string& name, const Vector3& position, const Vector3& eulerAngles,
                             const Ref<SceneObject>& parentGO = nullptr);
    // As a child of `tran`, at its place.
    Ref<SceneObject> OutPool(const std::string& name, const Ref<SceneObject>& tran);
    void Pool(const Ref<SceneObject>& go);
    void Init();
    bool CheckLive();                         // few enough objects are in use to add unimportant ones
    bool HasData(const std::string& strName); // there is such a template, and it was wanted already or is built in
    Ref<SceneObject> GetPrefab(const std::string& name);
    List<std::string> TemplateNames() const; // of all that the packs hold
    void Refresh() override;
    int pooledCount() const; // how many are idle
    int totalCount() const { return pooledCount() + LiveCount; }

    Ref<SceneObject> goPoolParent;
    List<Ref<SceneObject>> defaultTemplates;          // only read when the pool is first used; later ones don't count
    List<std::shared_ptr<ContentPack>> _AssetBundles; // where other templates are looked up
    Dictionary<std::string, std::shared_ptr<GOPoolDicElem>> poolDic;
    int LiveCount = 0, MaxLive = 500; // how many are in use, and how many may be
    bool initted = false;
};
