// The pool of one template.
#include "engine/Clock.h"
#include "engine/Log.h"
#include "engine/SceneObject.h"
#include "map/MapSockets.h"
#include "world/field/GOPoolManager.h"

// With a built-in template the pool is ready at once and holds one idle copy. Without one, Prefab
// stays empty until GetPrefab is called.
GOPoolDicElem::GOPoolDicElem(GOPoolManager& owner, std::string objName, const Ref<SceneObject>& builtIn)
    : _owner(owner), _objName(std::move(objName)), Prefab(builtIn), isImmortal(builtIn != nullptr) {
    if (!builtIn) return;
    constexpr float KeptAtFirst = 600; // seconds; the first copy is ready from the start
    Ref<SceneObject> made = SceneObject::Copy(Prefab, PoolParent());
    made->SetName(_objName);
    made->SetActive(false);
    AddIdle(made, KeptAtFirst);
}

// Made on demand, also after Refresh has destroyed the earlier one. It hangs below goPoolParent
// or, if that isn't set, below the manager's own object.
Ref<SceneObject> GOPoolDicElem::PoolParent() {
    if (!_poolParent) {
        _poolParent = SceneObject::Create(_objName);
        _poolParent->SetParent(_owner.goPoolParent ? _owner.goPoolParent : Ref<SceneObject>(&_owner.Object()),
                               Keep::Local);
    }
    return _poolParent;
}

// Looks the template up again after Refresh has dropped it. A failed lookup isn't remembered, so
// the next call searches again.
Ref<SceneObject> GOPoolDicElem::GetPrefab() {
    if (!Prefab) Prefab = _owner.GetPrefab(_objName);
    return Prefab;
}

void GOPoolDicElem::AddIdle(const Ref<SceneObject>& obj, float lifetime) {
    _poolList.Add({obj, Clock::GameTime() + lifetime});
}

bool GOPoolDicElem::IsIdle(const Ref<SceneObject>& obj) const {
    if (obj->ActiveSelf()) return false;
    for (const GOPoolItem& item : _poolList)
        if (item.pooledObject == obj) return true;
    return false;
}

// Takes the copy that was given back last, so the older ones at the front can run out. Entries
// whose object has been destroyed meanwhile are logged and passed over.
Ref<SceneObject> GOPoolDicElem::TakeIdle() {
    while (!_poolList.Empty()) {
        const Ref<SceneObject> latest = _poolList.Last().pooledObject;
        _poolList.RemoveAt(_poolList.Count() - 1);
        if (latest) return latest;
        Log::Error("풀에서 꺼냈더니 Null이다.");
    }
    return nullptr;
}

// A decoration of a map hides itself where the player is far away. Objects of a pool are only there while they are
// wanted.
static void ShowForGood(SceneObject& made) {
    const Ref<MapObjectSocket> socket = made.GetComponent<MapObjectSocket>();
    if (!socket) return;
    socket->SetObject(true);
    socket->SetEnabled(false); // before the map's next look at how far away it is
    SceneObject::Destroy(socket);
}

// Prefers an idle copy and makes a new one only if there is none. The result is null when the
// template can't be found either.
Ref<SceneObject> GOPoolDicElem::OutPool(const Vector3& position, const Quaternion& rot,
                                        const Ref<SceneObject>& parent) {
    Ref<SceneObject> out = TakeIdle();
    if (out && parent) out->SetParent(parent, Keep::Local);
    if (!out && GetPrefab()) {
        out = SceneObject::Copy(Prefab, parent ? parent : PoolParent());
        out->SetName(_objName);
        ShowForGood(*out);
    }
    if (!out) return nullptr;
    // Place, turn and size are set anew because a reused copy still has those of its last use. It
    // becomes active last, when all of them are right.
    out->SetPosition(position);
    out->SetRotation(rot);
    out->SetLocalScale(Vector3::One);
    out->SetActive(true);
    ++_liveCount;
    return out;
}

void GOPoolDicElem::Pool(const Ref<SceneObject>& obj) {
    --_liveCount;
    obj->SetActive(false);
    obj->SetParent(PoolParent(), Keep::Local);
    // This must come before Refresh. When the last copy in use comes back, the count is 0, and
    // with an empty list Refresh would destroy the parent that the copy was just put under.
    AddIdle(obj, _owner._destroyTime);
    Refresh();
}

// Drops the idle copies at the front whose time is over and stops at the first that may stay. With
// times 10, 20 and 30 at game time 25, two go.
void GOPoolDicElem::Refresh() {
    int gone = 0;
    while (gone < _poolList.Count() && _poolList[gone].destroyTime < Clock::GameTime()) {
        if (_poolList[gone].pooledObject) SceneObject::Destroy(_poolList[gone].pooledObject);
        ++gone;
    }
    if (gone > 0) _poolList.RemoveRange(0, gone);
    // The template and the parent go only when no copy is in use or idle, and a built-in template
    // stays regardless.
    if (_liveCount > 0 || isImmortal || !_poolList.Empty()) return;
    if (Prefab) SceneObject::Destroy(Prefab);
    // Emptied so that GetPrefab and PoolParent make new ones at the next demand.
    Prefab = nullptr;
    if (_poolParent) SceneObject::Destroy(_poolParent);
    _poolParent = nullptr;
}
