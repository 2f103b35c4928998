// What is known about animations without their art: how long they are, which events they have, and which state of a
// controller follows which. Content files list it. A clip that isn't listed lasts for 1 second and has no events.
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
// A state plays the clip with its own name, unless it names another one. What the state says is stronger than what the
// clip says. With "speed" it names a parameter by which its speed is multiplied. An animation of a skeleton can name a
// picture to show instead, "Throw": {"picture": "Dice_Six"}, or make the figure "lean" to the side by so many degrees.
//
// A clip can also scale, fade and turn an object of the interface. It lists looks, and changes evenly between them:
//
//     "Pop": {"length": 0.3, "looks": [{"at": 0, "scale": 0.2, "alpha": 0}, {"at": 0.2, "scale": 1.2}, {"at": 0.3}]}
//
// "move": [right, up] in a look moves the object away from its own place. In the world there is a third number, for z.
// "smooth" makes the changes follow a curve. Unless the clip is a loop, the curve comes to rest at both ends. "parts"
// moves objects below this one, by their names:
//
//     "Drift": {"length": 20, "loop": true, "smooth": true, "parts": {
//         "Hills": [{"at": 0}, {"at": 5, "move": [30, 0]}, {"at": 15, "move": [-30, 0]}, {"at": 20}]}}
//
// A slow movement needn't be drawn in each frame: with "rate": 6, all parts move together, six times a second.
#pragma once

#include "engine/Containers.h"
#include "engine/Math.h"

struct ClipEvent {
    float At = 0;                    // seconds from the start of the clip
    std::string Call;                // an operation, or a described field that is set; for a skeleton, any text
    std::optional<std::string> With; // the argument, as text
};

struct ClipLook {
    float At = 0;               // seconds from the start of the clip
    float Scale = 1, Alpha = 1; // are multiplied with the object's own values
    float Turn = 0;             // degrees, counterclockwise
    Vector3 Move;               // distance from the object's own place
};
struct ClipPart {
    std::string Name; // name of an object below the one that plays the clip
    std::vector<ClipLook> Looks;
};

struct ClipInfo {
    std::string Name;
    float Length = 1;
    bool Loops = false;
    std::vector<ClipEvent> Events; // sorted by time
    // --- How it changes objects
    std::vector<ClipLook> Looks; // sorted by time
    std::vector<ClipPart> Parts;
    bool IsSmooth = false;
    float Rate = 0; // how many times a second the looks change; 0: in each frame
    // --- Only for states of a controller
    std::string SpeedBy; // the parameter with which the speed is multiplied
    std::string Picture; // is shown instead of a skeleton's own; a SpriteRenderer keeps it until a clip has another
    // --- Only for skeletons
    float Lean = 0; // on any track but 0: how far the figure leans to the side in the middle of the clip, in degrees
};

struct ControllerInfo {
    // A transition from one state to another. If it has no parameter, it happens when the state has ended.
    struct Way {
        std::string From; // if empty, it starts from any other state
        std::string To;
        std::string When;        // name of the parameter
        std::optional<float> Is; // the value that the parameter must have; else any value but 0 will do
        float Fade = 0;
    };
    std::string Name, First;
    Dictionary<std::string, std::shared_ptr<const ClipInfo>> States;
    std::vector<Way> Ways;
};

class AnimationTable {
public:
    // Adds the entries of a file, which replace earlier ones with the same name. If the text is no table, this is
    // logged and the result is false.
    static bool Read(std::string_view text);
    // Reads all .json files of a folder, in the order of their names.
    static void ReadFolder(const std::string& path = "content/animations");
    static void Clear();

    // Never null, even for a clip that isn't in the table.
    static std::shared_ptr<const ClipInfo> Clip(std::string_view name);
    // Null if it isn't in the table. Then every clip is one of its states.
    static std::shared_ptr<const ControllerInfo> Controller(std::string_view name);
    // Null if the skeleton has no clip of that name. Clips listed under "*" belong to every skeleton.
    static std::shared_ptr<const ClipInfo> SkeletonClip(std::string_view skeleton, std::string_view name);
};
