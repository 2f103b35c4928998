// A clip that is being played, and the objects that it moves.
#pragma once

#include "engine/Math.h"
#include "engine/Ref.h"

class SceneObject;
struct ClipInfo;
struct ClipLook;

struct ClipTime {
    std::shared_ptr<const ClipInfo> Clip;
    bool Loops = false; // at first as the clip says
    double Rounds = 0;  // how many times it has run: 2.5 is in the middle of the third time

    ClipTime() = default;
    ClipTime(std::shared_ptr<const ClipInfo> clip, double from = 0);
    explicit operator bool() const { return Clip != nullptr; }
    bool Is(std::string_view name) const;
    const std::string& Name() const; // empty if there is no clip
    float Length() const;            // in seconds
    float Phase() const;             // the part of the present round that is over, 0 to 1; 1 if the clip has ended
    bool HasEnded() const;           // always false for a loop

    uint64_t Id = 0;   // a new number each time a clip is played
    bool IsNew = true; // true until the first step, which also runs events at time 0
};

// Makes an object look as a clip says, and also the objects below it that the clip names. End gives them back their own
// looks.
class ClipPose {
public:
    void Show(SceneObject& object, const ClipTime& playing);
    void End();

private:
    struct Posed {
        Ref<SceneObject> Object;
        const std::vector<ClipLook>* Looks; // from the clip that is shown
        // How the object looks without the clip.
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
