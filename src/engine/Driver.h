// Plays the client from a script, as a person would: presses go through the real hit test, and what it waits for is
// what can be seen. One command a line; what follows a # is for who reads it:
//
//     wait text "로그인" 30        until a visible label holds the text, at most 30 s (10 when left out)
//     wait object UICon_Inven     until an object of that name is visible; wait gone NAME for the opposite
//     wait scene Map_Scene_Game   until that scene runs
//     wait 1.5                    seconds
//
//     press "시작하기"             the topmost visible element with that text; or an object by its name or its picture;
//                                 or a point 640,360 of a screen of 1280 by 720, whatever its size; fails when
//                                 something else lies there
//     press Slot#3                the third of that name, text or picture; rows of a list are counted from its top
//     press "구매" of UICon_Store  what belongs to something: below it, or beside it, such as the button in
//                                 the row that tells of it: "구매" of "무쇠 환도". Goes on:
//                                 Btn_Plus of Slot#3 of UICon_Store
//     press right of Slider_Sound beside its edge, not in the middle; also left, top and bottom
//     answer "확인"                presses it if it can be seen, for questions that come by chance
//     hold Button_Attack 2        presses for so long
//     point "시작하기"             the mouse goes there, and presses nothing
//     drag Slot#2 Slot#4 0.5      from, to, seconds
//     drag Slot#2 up              a little; also down, left and right
//     scroll ListName -3          turns the wheel over it
//     type "홍길동"                into the field that has the focus
//     key Enter
//
//     picture shots/title.png     what is seen now
//     say "Now the fight"         a line for who reads along
//     frames 16.7                 from now on tells of each frame that takes longer, and what held it up
//     frames                      tells how many were late
//
//     expect text "레벨 2"         fails at once when it isn't there; also expect object, expect gone
//     expect memory 400           the client has never taken more megabytes
//     expect frame 16.7           no frame has taken longer so far, in milliseconds; tells what held up the longest.
//                                 Loading screens only have to move, and nothing is measured with --fast
//     expect work 16.7            the same of the main thread's work, however busy the machine is with other things
//
//     play scripts/login.drive    another script without its pictures, then goes on
//     play eat.drive "떡" 3        the same; in its lines $1 stands for 떡, and $2 for 3
//     repeat 2 lines 20 times     the two that follow
//     choose 3                    only one of the next three lines, drawn by --seed: 1 plays the first, 2 the second …
//     try press "취소"             the same without the "try", but it may fail
//     quit
//
// The game adds commands of its own, such as open. A command that fails ends the script.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"

class Driver : public Component {
public:
    // Starts a script; it goes on through changes of scene.
    static Ref<Driver> Play(const std::string& script, const std::string& source);
    bool QuitWhenDone = false; // ends the client with the script
    bool IsDone() const { return done; }
    const std::string& Failure() const { return failure; } // empty while all went well

    struct Line {
        std::string Source;
        int Number;
        List<std::string> Words;
    };
    // The lines with their words. What is given takes the places of $1, $2 and so on.
    static List<Line> ReadLines(const std::string& script, const std::string& source,
                                const List<std::string>& given = {});

    // --- How all scripts are played
    static inline int Seed = 1;        // what they leave to chance goes by it
    static inline bool GoesOn = false; // a script doesn't end with what fails

    // --- What the game and the window add
    // Words are the command's arguments. It returns what went wrong, or an empty text; one that takes its time returns
    // Again until it is over, and is called in each frame.
    using Command = std::function<std::string(const List<std::string>& words)>;
    static constexpr const char Again[] = "again";
    static void AddCommand(const std::string& name, Command command);
    // Writes what is seen to a file; set by the window or by a test.
    static std::function<bool(const std::string& path)> TakePicture;
    // What a script does instead when nobody looks at its pictures.
    static inline std::function<void()> OnlyDraw;
    static inline std::function<void()> OnPicture; // whoever checks what a script's pictures show
    // What a text that a script names may read in the player's language; none while that is the script's own.
    static inline std::function<List<std::string>(const std::string& text)> Readings;
    static List<std::string> ReadingsOf(const std::string& text); // it itself without any

    // --- The screen as scripts see it
    // The middle of what a word of a script names, in pixels; none when it can't be seen.
    static std::optional<Vector2> Locate(const std::string& word);
    // Why a press there wouldn't reach what a script means: something lies over it, or nothing takes the press. Empty
    // when it arrives. Who names no object means whatever can be pressed there, or the ground of the field.
    static std::string WhyMissed(Vector2 point, const Ref<SceneObject>& meant = nullptr);
    static std::string WhatCoversField(Vector2 point); // empty where a press goes into it

    static double MemoryTaken(); // the most until now, in MB; 0 with sanitizers, which take several times as much

private:
    static bool Holds(const std::string& kind, const std::string& what);
    static Ref<Driver> Make();

    Routine Run(List<Line> lines);
    void Fail(const Line& line, const List<std::string>& words);
    // What the commands do. Whatever goes wrong stands in `wrong` then.
    Routine Press(std::string word, std::optional<double> seconds); // a tap without seconds
    Routine Drag(List<std::string> words); // these read the whole line
    Routine Scroll(List<std::string> words);
    Routine Type(List<std::string> words);
    Routine Key(List<std::string> words);
    Routine SeePicture(List<std::string> words);
    // What comes next; false when the line doesn't change it.
    bool ChangeScript(List<Line>& lines, int next, const List<std::string>& words);
    void Insert(List<Line>& lines, int at, const List<std::string>& words); // of the line that plays a script
    void Repeat(List<Line>& lines, int from, int count, int times);         // so many lines
    void Choose(List<Line>& lines, int from, int count);                    // one of them
    void WritePicture(const std::string& path);
    bool RunAtOnce(const List<std::string>& words); // false when there is no such command

    bool done = false;
    std::string failure, wrong;
};
