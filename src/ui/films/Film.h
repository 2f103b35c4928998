// A film and the text that describes it. A film consists of shots that follow each other, and a shot of layers that can
// move. The texts are in content/films and have the form of layouts (engine/template/LayoutText.h):
//
//     film music=BGM_Film_Opening bars=110               dark bars of that height at the top and bottom
//     shot length=5 fade=0.8                              in seconds; the shot fades in from black and out again.
//                                                         With shake=2 it trembles by that many pixels
//       picture of=BG_Film_Dawn zoom=1>1.08               each layer covers those before it
//       figure of=Hero_Archer at=-700,300>-200,300 zoom=3 pose=Walk side=Right
//       words text="해가 뜬다" key=Film.Opening.Dawn at=0,380 size=44 from=1 to=4 fade=0.5
//
// The frame is 1920 x 1080, with 0, 0 in its middle. FROM>TO is a value that changes evenly while the layer is shown.
// from= and to= are the seconds of the shot between which it is shown. All layers have at= zoom= alpha= turn= color=
// fade=, and these have more:
//
//     picture   of=SPRITE size=W,H
//     figure    of=HERO, VILLAGER or MONSTER pose= side= beat=STEPS OR BLOWS A SECOND; rides: on a mount
//     effect    of=SHAPE (engine/draw/EffectArt.h) beat=REPEATS A SECOND; without it, the effect runs once
//     drift     x40 of=SPRITE size= move=X,Y A SECOND sway=     40 pictures all over the frame, such as petals or snow
//     birds     x5 size= beat=WINGBEATS A SECOND
//     light     size=                                           a soft glow
//     shade                                                     a colour over the whole frame
//     words     text= key= size=                                drawn over all other layers and the bars
#pragma once

#include "engine/Containers.h"
#include "engine/Math.h"

class TextLayout;
struct LayoutEntry;
enum class EffectShape;
enum class Facing;
enum class FigurePose;

struct FilmChange {
    Vector2 From, To;
    Vector2 At(float part) const { return From + (To - From) * part; }
};

struct FilmLayer {
    enum class Kind { Picture, Figure, Effect, Drift, Birds, Light, Shade, Words };
    Kind Is{};
    std::string Of, Text, Key;
    int Count = 1;
    // For a figure
    FigurePose Pose{};
    Facing Side{};
    bool Rides = false;
    EffectShape Shape{}; // for an effect
    FilmChange At, Zoom, Alpha, Turn, Move;
    Vector2 Size;
    Color Tint;
    float From = 0, To = 0, Fade = 0, Beat = 0, Sway = 0;
    std::shared_ptr<TextLayout> Layout; // for words: their measured lines
};
struct FilmShot {
    float Length = 0, Fade = 0, Shake = 0;
    std::vector<FilmLayer> Layers;
};

struct Film {
    std::string Music;
    float Bars = 0; // height of the dark bars at the top and bottom
    std::vector<FilmShot> Shots;

    float Length() const;
    struct Moment {
        const FilmShot* Shot = nullptr; // null after the end of the film
        float Since = 0;                // for how many seconds the shot has been shown
    };
    Moment At(float time) const;

    // Null if the text isn't a film or contains a mistake, which is written to the log.
    static std::shared_ptr<const Film> Read(std::string_view text, const std::string& name);
    // Reads that file from Folder; null if there is none.
    static std::shared_ptr<const Film> Find(const std::string& name);

    static inline std::string Folder = "content/films";
};
