// Places of a map that hold decorations and lamps. What they hold is there only while the player is near: the map's
// ObjectManage compares their distance with their size, and tells them. So each adds itself there while it is shown.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"

class Light;

// Its contents stand in the map.
class MapObjectSocket : public Component {
public:
    void SetObject(bool IsActive);
    const Vector3& Place() const { return _cachedPos; }

    float _Size = 0; // how much further it is seen than a small thing
    Ref<SceneObject> _Contents;

    MapObjectSocket() : Component(Steps::None) {}

protected:
    void Created() override;
    void Enabled() override;
    void Disabled() override;

private:
    Vector3 _cachedPos;
    bool _cacheEnabled = false; // what SetObject was told last
};

// Its contents come from the pool of map objects and go back there.
class PoolingMapObjectSocket : public Component {
public:
    void SetObject(bool IsActive);
    Vector3 Place() const;

    std::string _PrefabName;
    float _Size = 0; // likewise
    Ref<SceneObject> _Contents;

    PoolingMapObjectSocket() : Component(Steps::None) {}

protected:
    void Enabled() override;
    void Disabled() override;
};

// A lamp, which burns only among the nearest ones.
class LightSocket : public Component {
public:
    void ComputeDistance();

    float _Size = 0;     // how much further it is seen than others
    float _Distance = 0; // to the own character, on the ground, when that was last looked at
    Ref<Light> _Light;

    LightSocket() : Component(Steps::None) {}

protected:
    void Enabled() override;
    void Disabled() override;
};
