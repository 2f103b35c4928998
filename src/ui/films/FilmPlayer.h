// Plays a film (ui/films/Film.h) and its music.
#pragma once

#include "engine/Handlers.h"
#include "engine/ui/Graphic.h"
#include "engine/world/Animated.h"

class AudioSource;
struct Film;
struct FilmLayer;

class FilmPlayer : public Graphic, public Animated {
public:
    std::string File; // the name of the film
    bool Loops = false;
    Ref<AudioSource> Music;

    bool Play(); // starts the film from its beginning; false if it doesn't exist or can't be read
    void Stop();
    bool IsPlaying() const { return film != nullptr; }
    float Time() const { return time; }
    void SetVolume(float volume);

    Handlers<> LoopPointReached; // called at the end of the film, and after each round if it loops

    void Draw(Painter& painter, Vector2 size) override;
    void Advance(float seconds) override;

    FilmPlayer() : Graphic(Steps::None) {}

protected:
    void Enabled() override { JoinFrames(); }
    void Disabled() override;

private:
    std::shared_ptr<const Film> film;
    float time = 0;
};
