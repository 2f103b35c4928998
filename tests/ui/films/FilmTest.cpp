// The films that the game begins with: they run to their end, and a damaged film is refused with a line in the log.
#include "EngineTest.h"

#include "art/Music.h"
#include "engine/Files.h"
#include "engine/draw/Painter.h"
#include "engine/draw/SpriteArt.h"
#include "ui/films/Film.h"
#include "ui/films/FilmPlayer.h"

class FilmTest : public EngineTest {
protected:
    void TearDown() override {
        // The folder is static and outlives a test, so it is set back after each one.
        Film::Folder = "content/films";
        EngineTest::TearDown();
    }
};

TEST_F(FilmTest, BothFilmsCanBeShown) {
    for (const char* name : {"Opening", "Journey"}) {
        auto player = SceneObject::Create("player")->AddComponent<FilmPlayer>();
        player->File = name;
        player->Loops = name == std::string("Journey");
        int rounds = 0;
        // Counts how often the end is reached, which happens for a film that stops as well as for
        // one that starts over.
        player->LoopPointReached.Add([&] { ++rounds; });
        ASSERT_TRUE(player->Play());
        const float length = Film::Find(name)->Length();
        EXPECT_GT(length, 20);
        Painter painter(320, 180);
        for (float time = 0; time < length; time += 0.5f) {
            painter.Begin();
            player->Draw(painter, {320, 180});
            painter.Pixels();
            App::RunFrame(0.5);
        }
        // The loop covers the whole length in half seconds. One more second leads past the end for
        // certain, but not to a second end, as each film lasts over 20 seconds.
        App::RunFrame(1);
        EXPECT_EQ(rounds, 1) << name;
        EXPECT_EQ(player->IsPlaying(), player->Loops);
    }
    // Nothing was logged as an error, so every part can be drawn.
    for (const LogEntry& entry : Logged) EXPECT_EQ(entry.Kind, LogKind::Log) << entry.Text;
}

TEST_F(FilmTest, EachPartOfTheMusicBeginsWithAShot) {
    const auto film = Film::Find("Opening");
    ASSERT_TRUE(film);
    // Looking 0.01 seconds after the start and finding a shot younger than 0.02 means that the cut
    // lies within 0.01 seconds of the music's part.
    for (const float start : Music::FilmParts()) EXPECT_LT(film->At(start + 0.01f).Since, 0.02f) << start;
    EXPECT_GE(Music::FilmLength, film->Length());
}

TEST_F(FilmTest, DamagedFilmsAreNotShown) {
    const char* const damaged[] = {"",
                                   "shot length=0\n  picture of=BG_Night",
                                   "shot length=3\n  picture at=5,x of=BG_Night",
                                   "shot length=3\n  elephant",
                                   "shot length=3\n  figure of=Hero_Sword pose=Fly",
                                   "shot length=3\n  picture of=BG_Night from=4",
                                   "shot length=nan\n  shade"};
    for (const char* text : damaged) {
        // The log is emptied for each text, so the line found below is about this film and not an
        // earlier one.
        Logged.Clear();
        EXPECT_FALSE(Film::Read(text, "damaged")) << text;
        EXPECT_TRUE(HasLogged("The film damaged")) << text;
    }
    EXPECT_TRUE(Film::Read("shot length=3\n  shade color=#102030 alpha=0>1", "good"));
    // The path leads back into the folder of the films, to a film that exists, so it is refused
    // for its form and not because nothing is there.
    EXPECT_FALSE(Film::Find("../films/Opening"));
}
