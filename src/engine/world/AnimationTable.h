// What is known of animations without their art: how long they last, what they tell on their way, and which state leads
// to which. Content files list it; a clip that no file lists lasts 1 s and tells nothing.
//
//     {"clips": {
//         "Run": {"length": 0.6, "loop": true},
//         "Attack1": {"length": 0.8, "events": [{"at": 0.4, "call": "CallEffect", "with": "EFF_Slash"}]}},
//      "controllers": {"Enchant": {
//         "first": "Ready",
//         "states": {"Ready": {"loop": true}, "Progress": {"length": 2}, "Success": {"clip": "Shine"}},
//         "ways": [{"when": "Progress", "to": "Progress"},
//                  {"from": "Progress", "when": "Result", "is": 1, "to": "Success", "fade": 0.1},
//                  {"from": "Success", "to": "Ready"}]}},
//      "skeletons": {"Title": {"Loop": {"length": 2, "events": [{"at": 0.5, "call": "LoopAnimation"}]}}}}
//
// A state plays the clip of its own name unless it names another; what it says itself holds over the clip. An animation
// of a skeleton can name a picture that stands for it: "Throw": {"picture": "Dice_Six"}.
//
// Objects of the interface are also scaled, faded and turned by it, evenly from one look to the next:
//
//     "Pop": {"length": 0.3, "looks": [{"at": 0, "scale": 0.2, "alpha": 0}, {"at": 0.2, "scale": 1.2}, {"at": 0.3}]}
//
// A look can also stand aside of the object's own place: "move": [right, up], in the world with a third number for its
// z. "smooth" goes through the looks in curves, and comes to rest at the ends of what isn't a loop. What lies below the
// object moves along by its name:
//
//     "Drift": {"length": 20, "loop": true, "smooth": true, "parts": {
//         "Hills": [{"at": 0}, {"at": 5, "move": [30, 0]}, {"at": 15, "move": [-30, 0]}, {"at": 20}]}}
//
// What moves slowly needn't be drawn anew in each frame: with "rate": 6 all its parts take their next step together,
// six times a second.
#pragma once

#include "engine/Containers.h"
#include "engine/Math.h"

struct ClipEvent {
    float At = 0;     // seconds
    std::string Call; // the name of an operation, or the text of a skeleton's event
    std::string With; // what is passed; numbers as text
    bool HasArgument = false;
};

struct ClipLook {
    float At = 0;               // seconds
    float Scale = 1, Alpha = 1; // times what the object has of itself
    float Turn = 0;             // degrees, to the left
    Vector3 Move;               // away from its own place
};
struct ClipPart {
    std::string Name; // of an object below
    std::vector<ClipLook> Looks;
};

struct ClipInfo {
    std::string Name;
    float Length = 1;
    bool Loops = false;
    std::vector<ClipEvent> Events; // in the order of time
    std::vector<ClipLook> Looks;   // as well
    std::vector<ClipPart> Parts;
    bool IsSmooth = false;
    float Rate = 0;      // looks a second; 0: one in each frame
    std::string SpeedBy; // of states: a parameter that multiplies the speed
    std::string Picture; // of skeletons: shown in place of their own
    float Lean = 0;      // of skeletons, on another track than 0: how far it leans aside in the middle, in degrees
};

struct ControllerInfo {
    // Leads from one state to another. Without a parameter it opens when the state has ended.
    struct Way {
        std::string From; // empty: from every other state
        std::string To;
        std::string When; // a parameter
        bool HasValue = false;
        float Is = 1; // what it must be; without a value anything but 0 will do
        float Fade = 0;
    };
    std::string Name, First;
    Dictionary<std::string, std::shared_ptr<const ClipInfo>> States;
    std::vector<Way> Ways;
};

class AnimationTable {
public:
    // Adds what a file lists; it replaces earlier entries of the same name. False, with a log line, when it is no
    // table.
    static bool Read(std::string_view text);
    // All .json files of a folder, in the order of their names.
    static void ReadFolder(const std::string& path = "content/animations");
    static void Clear();

    // Never null.
    static std::shared_ptr<const ClipInfo> Clip(std::string_view name);
    // Null when it isn't listed; every clip is then one of its states.
    static std::shared_ptr<const ControllerInfo> Controller(std::string_view name);
    // Null when the skeleton has none of that name. What is listed under "*" every skeleton has.
    static std::shared_ptr<const ClipInfo> SkeletonClip(std::string_view skeleton, std::string_view name);
};
