// A clip while it is played: how far it is, and how objects look by it.
#pragma once

#include "engine/Math.h"
#include "engine/Ref.h"

class SceneObject;
struct ClipInfo;
struct ClipLook;

struct ClipTime {
    std::shared_ptr<const ClipInfo> Clip;
    double Rounds = 0; // how often it has run through: 2.5 is half-way through the third time

    ClipTime() = default;
    ClipTime(std::shared_ptr<const ClipInfo> clip, double from = 0);
    explicit operator bool() const { return Clip != nullptr; }
    bool Is(std::string_view name) const;
    const std::string& Name() const; // empty without a clip
    float Length() const;            // in seconds
    float Phase() const;             // 0..1 within the round; of what has ended 1
    bool HasEnded() const;           // loops never do

    uint64_t Id = 0;   // another one each time it is played
    bool IsNew = true; // until its first step, which also tells what happens at its very beginning
};

// Makes an object, and what the clip names below it, look as the clip says, and gives them back their own looks.
class ClipPose {
public:
    void Show(SceneObject& object, const ClipTime& playing);
    void End();

private:
    struct Posed {
        Ref<SceneObject> Object;
        const std::vector<ClipLook>* Looks; // of the clip that is shown
        // How it looks without the clip.
        float Alpha = 1;
        Vector3 Scale, Place;
        Quaternion Rotation;
        bool Fades = false, Moves = false;
    };
    void Add(const Ref<SceneObject>& object, const std::vector<ClipLook>& looks);
    static void Show(const Posed& one, const ClipLook& look);

    std::vector<Posed> posed;
    std::shared_ptr<const ClipInfo> shown;
};
