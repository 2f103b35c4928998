// The place and the turns of short messages. Toasts, notices and banners have plates of their own, but only one is seen
// at a time: at the upper edge of the screen or, where something is to be read or pressed there, close to it.
//
//     MessageTurns::Tell({plate, text, MessageTurns::News, [=] { … }}); // the last one fills and shows the plate
//
// A turn ends when the plate is hidden, which it does by itself. While others wait it ends earlier, so that a flood of
// messages is over in seconds.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

#include <deque>

class Text;

// What a message means for the player; its colour and its ground tell.
enum class MessageTone { Good, Bad, News };

class MessageTurns : public Component {
public:
    enum Kind {
        Answer,  // to what the player has just done; the others wait for it
        News,    // comes by itself
        Standing // stays for a time of its own, and is seen whenever there is nothing else
    };
    struct Message {
        Ref<SceneObject> Plate;
        std::string Text;
        Kind Is = News;
        std::function<void()> Show;
    };
    // At once when nothing else is shown. What is shown or waits already isn't told twice.
    static void Tell(Message message);
    // Told again: it stays as it is. False when a press has ended it, so that it has to come anew.
    static bool StillHolds(const std::string& text);
    // Ends all that this plate shows or was to show.
    static void TakeBack(const Ref<SceneObject>& plate);

    static List<std::string> Waiting();   // the texts of those whose turn hasn't come
    static Ref<SceneObject> ShownPlate(); // none when nothing is shown

    static Color ColourOf(MessageTone tone);
    static const char* GroundOf(MessageTone tone); // a picture that nothing shines through

protected:
    void Step() override;

private:
    static MessageTurns& Get();
    bool IsSeen() const;
    bool IsRead() const; // for as long as it takes
    void NotePresses();
    void EndOutdated(); // what a press has ended
    void Add(Message message);
    void GiveWay();
    void Next();
    void Fit();
    void KeepFree();

    std::deque<Message> waiting;
    std::string pressedAway; // the last text that a press has ended

    Message shown;
    // What has become of it.
    struct Turn {
        double Since = 0;          // in real time, as the next look
        bool IsNew = false;        // for a frame: it may answer the press that begins then
        bool AnswersPress = false; // it came while the player was pressing
        bool IsPast = false;       // a press has ended it: it goes when that is over
        std::string Fitted;        // the text that the plate was made wide enough for
        double NextLook = 0;       // whether its place is still free
    } turn;
};
