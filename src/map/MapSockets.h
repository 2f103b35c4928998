// Places of a map that hold decorations and lamps. Each place registers with the map's ObjectManage while it is shown.
// That one compares the player's distance with the size of the place, and shows or hides what the place holds.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"

class Light;

// Holds a decoration that is part of the map itself. What it consists of can be left to the packs: it is then only made
// when the decoration is first shown.
class MapObjectSocket : public Component {
public:
    void SetObject(bool IsActive);
    const Vector3& Place() const { return _cachedPos; }

    float _Size = 0; // a larger decoration is seen from further away, see Check in ObjectManage.cpp
    Ref<SceneObject> _Contents;
    std::string _MeshInfos; // the templates of its pieces in the packs, such as "Wall,Roof"

    MapObjectSocket() : Component(Steps::None) {}

protected:
    void Created() override;
    void Enabled() override;
    void Disabled() override;

private:
    static Routine MakePieces(std::string pieces, Ref<SceneObject> place, Ref<SceneObject> contents);

    Vector3 _cachedPos;
    bool _cacheEnabled = false; // whether the decoration is shown now
    bool _requsted = false;     // its pieces are made, or are being made
};

// Takes a decoration from the pool of map objects when it is shown, and gives it back afterwards.
class PoolingMapObjectSocket : public Component {
public:
    void SetObject(bool IsActive);
    Vector3 Place() const;

    std::string _PrefabName;
    float _Size = 0; // a larger decoration is seen from further away, see Check in ObjectManage.cpp
    Ref<SceneObject> _Contents;

    PoolingMapObjectSocket() : Component(Steps::None) {}

protected:
    void Enabled() override;
    void Disabled() override;
};

// Holds a lamp, which burns only while it is among the nearest to the player.
class LightSocket : public Component {
public:
    void ComputeDistance();

    float _Size = 0;     // added to LampReach in ObjectManage.cpp
    float _Distance = 0; // from the own character, on the ground, as ComputeDistance found it
    Ref<Light> _Light;

    LightSocket() : Component(Steps::None) {}

protected:
    void Enabled() override;
    void Disabled() override;
};
