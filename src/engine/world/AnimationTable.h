// What is known of animations without their art: how long they last, what they tell on their way, and which state leads
// to which. Read from content; what isn't listed lasts 1 s and tells nothing.
//
//     {"clips": {"Attack1": {"length": 0.8, "events": [{"at": 0.4, "call": "Hit", "with": "sword"}]},
//                "Run": {"length": 0.6, "loop": true}},
//      "controllers": {"Enchant": {
//          "first": "Ready",
//          "states": {"Ready": {"loop": true}, "Progress": {"length": 2, "events": [{"at": 1.5, "call":
//          "AnimationEvent",
//                     "with": 0}]}, "Success": {"clip": "Shine"}},
//          "ways": [{"when": "Progress", "to": "Progress"},
//                   {"from": "Progress", "when": "Result", "is": 1, "to": "Success", "fade": 0.1},
//                   {"from": "Success", "to": "Ready"}]}},
//      "skeletons": {"title": {"Loop": {"length": 2, "loop": true, "events": [{"at": 0.5, "call": "LoopAnimation"}]}}}}
//
// States look their clip up by their own name unless they name another, and may say anew what a clip says.
#pragma once

#include "engine/Containers.h"
#include "engine/Ref.h"

class Json;

struct ClipEvent {
    float At = 0;     // seconds
    std::string Call; // an operation, or the text itself for a skeleton
    std::string With; // what is passed; numbers as text
    bool HasArgument = false;
};

struct ClipInfo {
    std::string Name;
    float Length = 1;
    bool Loops = false;
    std::vector<ClipEvent> Events; // in the order of time
    std::string SpeedBy;           // a parameter that multiplies the speed; only of states
};

struct ControllerInfo {
    // A way from one state to another. Without a parameter it is taken when the state has ended.
    struct Way {
        std::string From; // empty: from any other state
        std::string To;
        std::string When; // a parameter
        bool HasValue = false;
        float Is = 1; // what it must be; a trigger needs none
        float Fade = 0;
    };
    std::string Name, First;
    Dictionary<std::string, std::shared_ptr<const ClipInfo>> States;
    std::vector<Way> Ways;
};

class AnimationTable {
public:
    // Adds what a content file lists; later entries replace earlier ones of the same name. False when it is no table.
    static bool Read(std::string_view text);
    static void Clear();

    // Never null.
    static std::shared_ptr<const ClipInfo> Clip(std::string_view name);
    // Null when it isn't listed; its states are then the clips of their names.
    static std::shared_ptr<const ControllerInfo> Controller(std::string_view name);
    static std::shared_ptr<const ClipInfo> SkeletonAnimation(std::string_view skeleton, std::string_view name);
};
