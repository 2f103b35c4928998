// What a film shows: shots that follow each other, each put together from pictures that move. Films are texts in
// content/films, in the form of layouts (engine/template/LayoutText.h):
//
//     film music=BGM_Film_Opening bars=110               dark bars above and below, for the words
//     shot length=5 fade=0.8                              seconds; the light comes and goes at its ends
//       picture of=BG_Film_Dawn zoom=1>1.08               the later ones lie over the earlier ones
//       figure of=Hero_Archer at=-700,300>-200,300 zoom=3 pose=Walk side=Right
//       words text="해가 뜬다" key=Film.Opening.Dawn at=0,380 size=44 from=1 to=4 fade=0.5
//
// The frame is 1920 x 1080 around 0, 0. What changes is written FROM>TO and takes the whole time that it is seen: from=
// and to= in seconds of the shot. All have at= zoom= alpha= turn= color= fade=, and:
//
//     picture   of=SPRITE size=W,H
//     figure    of=HERO, VILLAGER or MONSTER pose= side= beat=ROUNDS A SECOND; rides
//     effect    of=SHAPE (engine/draw/EffectArt.h) beat=; lasting ones need none
//     drift     x40 of=SPRITE size= move=X,Y A SECOND sway=     many of them all over the frame: petals, snow, sparks
//     birds     x5 size= beat=
//     light     size=                                           a soft glow
//     shade                                                     a colour over the whole frame
//     words     text= key= size=                                over everything else, bars included
#pragma once

#include "engine/Containers.h"
#include "engine/Math.h"

class TextLayout;
struct LayoutEntry;

struct FilmChange {
    Vector2 From, To;
    Vector2 At(float part) const { return From + (To - From) * part; }
};

struct FilmLayer {
    enum class Kind { Picture, Figure, Effect, Drift, Birds, Light, Shade, Words };
    Kind Is{};
    std::string Of, Text, Key;
    int Count = 1;
    int Pose = 0, Side = 0; // of a figure: FigurePose, Facing
    int Shape = 0;          // of an effect: EffectShape
    bool Rides = false;
    FilmChange At, Zoom, Alpha, Turn, Move;
    Vector2 Size;
    Color Tint;
    float From = 0, To = 0, Fade = 0, Beat = 0, Sway = 0;
    std::shared_ptr<TextLayout> Layout; // of words, as they are drawn
};
struct FilmShot {
    float Length = 0, Fade = 0, Shake = 0;
    std::vector<FilmLayer> Layers;
};

struct Film {
    std::string Music;
    float Bars = 0; // their height
    std::vector<FilmShot> Shots;

    float Length() const;
    // The shot of that moment, and how long it has been running.
    const FilmShot* ShotAt(float time, float& since) const;

    // None when the text is no film or something in it can't be read; the log names it.
    static std::shared_ptr<const Film> Read(std::string_view text, const std::string& name);
    static std::shared_ptr<const Film> Find(const std::string& name); // in the folder; none, too, when there is no file

    static inline std::string Folder = "content/films";
};
