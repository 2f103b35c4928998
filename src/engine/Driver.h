// Plays the client from a script, as a person would: it can only press what a player could press, and it waits for what
// can be seen. Each line is a command, and # begins a remark:
//
//     wait text "로그인" 30        until a visible label holds the text, at most 30 s (10 when left out)
//     wait object UICon_Inven     until an object of that name is visible; wait gone NAME for the opposite
//     wait scene Map_Scene_Game   until that scene runs
//     wait 1.5                    seconds
//
//     press "시작하기"             presses the topmost visible element with that text; also takes an object's name or
//                                 that of its picture (of several, the one farthest back), or a point such as 640,360
//                                 (of a screen of 1280 by 720, whatever the real size is); fails when something else
//                                 covers the place
//     press Slot#3                the third element with that name, text or picture, from the back to the front; list
//                                 rows count from the top
//     press "구매" of UICon_Store  the element that belongs to another one: it is below that one, or beside it like a
//                                 button in the same row, as in "구매" of "무쇠 환도". Of several, it is the one
//                                 farthest back. There can be several steps: Btn_Plus of Slot#3 of UICon_Store
//     press right of Slider_Sound near its right edge instead of the middle; also left, top and bottom
//     answer "확인"                presses it only if it can be seen, for questions that don't always come
//     hold Button_Attack 2        presses it for 2 seconds
//     point "시작하기"             moves the mouse there without pressing
//     drag Slot#2 Slot#4 0.5      drags from the first to the second element in 0.5 seconds
//     drag Slot#2 up              drags a short way; also down, left and right
//     scroll ListName -3          turns the mouse wheel over it
//     type "홍길동"                into the field that has the focus
//     key Enter
//
//     picture shots/title.png     saves what can be seen now
//     say "Now the fight"         prints a line
//     frames 16.7                 from now on prints each frame that takes longer than 16.7 ms, and what held it up
//     frames                      prints how many frames were late
//
//     expect text "레벨 2"         fails at once when it isn't there; also expect object, expect gone
//     expect memory 400           fails if the client has ever used more than 400 MB
//     expect frame 16.7           fails if any frame has taken longer than 16.7 ms, and prints what held it up. Loading
//                                 screens may take up to 100 ms, and nothing is measured with --fast
//     expect work 16.7            the same for the main thread's own work, which other programs can't hold up
//
//     play scripts/login.drive    plays another script without saving its pictures, then goes on with this one
//     play eat.drive "떡" 3        the same; in the lines of eat.drive, $1 stands for 떡 and $2 for 3
//     repeat 2 lines 20 times     plays the next two lines 20 times
//     choose 3                    plays one of the next three lines, chosen by --seed: 1 the first, 2 the second …
//     try press "취소"             runs the command after "try", and goes on even if that fails
//     quit
//
// The game adds commands of its own, such as open. A command that fails ends the script.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"
#include "engine/Numbers.h"

class Driver : public Component {
public:
    // Starts a script. It goes on when the scene changes.
    static Ref<Driver> Play(const std::string& script, const std::string& source);
    bool QuitWhenDone = false; // ends the client when the script ends
    bool IsDone() const { return done; }
    const std::string& Failure() const { return failure; } // empty as long as nothing has failed

    struct Line {
        std::string Source;
        int Number;
        List<std::string> Words;
        bool IsLeftOut = false; // as pictures of a script that another one plays; "repeat" and "choose" still count it
    };
    // Splits a script into lines and these into words. The texts of `given` replace $1, $2 and so on.
    static List<Line> ReadLines(const std::string& script, const std::string& source,
                                const List<std::string>& given = {});

    // --- Settings for all scripts
    static inline int Seed = 1;              // seed for what scripts leave to chance
    static inline bool PressesTwice = false; // each press is a double one, as by many people
    static inline bool GoesOn = false;       // a script goes on after a command that has failed
    static inline double LongFrame = 0;      // with --fast: the next frame takes at least so many seconds

    // --- What the game and the window add
    // What has come of a command: what went wrong, or an empty text if nothing did. Nothing: it isn't done yet.
    using Result = std::optional<std::string>;
    // The function gets the command's arguments. As long as it isn't done, it is called again in each frame.
    using Command = std::function<Result(const List<std::string>& words)>;
    static void AddCommand(const std::string& name, Command command);
    // Writes a picture of the screen to a file. The window or a test sets it.
    static std::function<bool(const std::string& path)> TakePicture;
    // Draws the screen without writing a picture, for scripts whose pictures nobody looks at.
    static inline std::function<void()> OnlyDraw;
    // Called for each picture of a script, so that somebody can check what it shows.
    static inline std::function<void()> OnPicture;
    // Returns the texts that the game may show in the player's language where the script names a text in its own. Null
    // while the game runs in the script's language.
    static inline std::function<List<std::string>(const std::string& text)> Readings;
    static List<std::string> ReadingsOf(const std::string& text); // only the text itself while Readings is null

    // --- The screen as scripts see it
    // The middle of what a script's word names, in pixels. Nothing when it can't be seen.
    static std::optional<Vector2> Locate(const std::string& word);
    // Why a press at the point wouldn't reach `meant`: something covers it, or nothing there reacts to presses. Empty
    // when the press reaches it. Without `meant`, anything that can be pressed will do, and so will the ground of the
    // field.
    static std::string WhyMissed(Vector2 point, const Ref<SceneObject>& meant = nullptr);
    static std::string WhatCoversField(Vector2 point); // why a press there doesn't reach the field; empty when it does

    // The most memory that the client has used so far, in MB; 0 with sanitizers, as they use several times as much.
    static double MemoryTaken();

private:
    static Ref<Driver> Make();

    Routine Run();
    void Fail(const Line& line, const List<std::string>& words, const std::string& why);

    // --- Commands that take their time or change which lines come next. They get what follows their name.
    using InnerCommand = std::function<Result(Driver& driver, const List<std::string>& words)>;
    static const std::map<std::string, InnerCommand>& InnerCommands();
    std::string PlayOther(const List<std::string>& words);   // adds the lines of another script
    std::string RepeatLines(const List<std::string>& words); // adds some of the next lines again
    std::string ChooseLine(const List<std::string>& words);  // keeps only one of some lines
    Result BeginWait(const List<std::string>& words);
    Result BeginTap(const List<std::string>& words);
    Result BeginHold(const List<std::string>& words);

    // The command isn't done before this routine has ended, which puts what went wrong into `wrong`, as it can't return
    // it.
    Result DoneAfter(Routine routine);
    Routine WaitSeconds(double seconds);
    Routine WaitUntil(std::string kind, std::string what, double most); // most: seconds after which it gives up
    Routine Press(std::string word, std::optional<double> seconds);     // without seconds it is a short tap
    Routine Drag(List<std::string> words);
    Routine Scroll(List<std::string> words);
    Routine Type(List<std::string> words);
    Routine Key(List<std::string> words);
    Routine SeePicture(List<std::string> words);

    List<Line> lines;
    int next = 0; // the place of the line that comes after the present one
    bool done = false;
    std::string failure;         // of the script
    std::optional<Routine> rest; // what the present command still does
    std::string wrong;           // what went wrong in it
};

// How commands read what follows their name.
namespace DriverWords {
using Arguments = const List<std::string>&;

inline std::string At(Arguments words, int place) { // empty if there are fewer
    return words.Has(place) ? words[place] : "";
}
template <typename Number = int>
Number NumberAt(Arguments words, int place, Number otherwise = 0) {
    return ParseNumberOr(At(words, place), otherwise);
}
} // namespace DriverWords
