// Keeps objects of the interface that aren't used any more, and gives them out again. A new one is created only if none
// is left.
//
//     ObjectPool_PoolAlbe<MinimapMark> marks(Template_Mark);
//     Ref<MinimapMark> mark = marks.GetItem();
//     marks.PoolItem(mark);
#pragma once

#include "engine/Engine.h"

#include <deque>

// The functions that a component needs to be kept in a pool.
class PoolAlbe {
public:
    virtual ~PoolAlbe() = default;
    virtual Ref<Component> Instantiate() = 0; // creates a copy of this object
    virtual void Init() {}                    // called once, after the object was created
    virtual void OnOutPooled() {}             // called when the object is given out
    virtual void OnPooled() {}                // called when the object is given back
};

template <typename T>
class ObjectPool_PoolAlbe {
public:
    ObjectPool_PoolAlbe() = default;
    explicit ObjectPool_PoolAlbe(Ref<T> original) : _Template(std::move(original)) {}

    Ref<SceneObject> _Tr_Parent; // the parent of unused objects; if null, they keep their parent

    Ref<T> GetItem() {
        // Skips objects that were destroyed together with their scene.
        while (!_Pool.empty() && !_Pool.front()) _Pool.pop_front();
        if (_Pool.empty()) AddItem();
        Ref<T> item = _Pool.front();
        _Pool.pop_front();
        item->OnOutPooled();
        return item;
    }
    void AddItem() {
        Ref<T> item = _Template->Instantiate().template As<T>();
        item->Init();
        Park(item);
        _Pool.push_back(item);
    }
    void PoolItem(const Ref<T>& item) {
        Park(item);
        item->OnPooled();
        _Pool.push_back(item);
    }

private:
    void Park(const Ref<T>& item) {
        if (_Tr_Parent) item->Object().SetParent(_Tr_Parent);
    }

    Ref<T> _Template;
    std::deque<Ref<T>> _Pool;
};
