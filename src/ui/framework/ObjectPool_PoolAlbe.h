// Reusable objects of the interface, made from a template when none is idle.
//
//     ObjectPool_PoolAlbe<MinimapMark> marks(Template_Mark);
//     Ref<MinimapMark> mark = marks.GetItem();
//     marks.PoolItem(mark);
#pragma once

#include "engine/Engine.h"

#include <deque>

// What a component offers to be pooled.
class PoolAlbe {
public:
    virtual ~PoolAlbe() = default;
    virtual Ref<Component> Instantiate() = 0; // a new one like this
    virtual void Init() {}                    // once, when it is new
    virtual void OnOutPooled() {}             // it is taken into use
    virtual void OnPooled() {}                // it is given back
};

template <typename T>
class ObjectPool_PoolAlbe {
public:
    ObjectPool_PoolAlbe() = default;
    explicit ObjectPool_PoolAlbe(Ref<T> original) : _Template(std::move(original)) {}

    Ref<SceneObject> _Tr_Parent; // where idle ones are kept; none leaves them where they are

    Ref<T> GetItem() {
        // Those that went with their scene are passed over.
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
