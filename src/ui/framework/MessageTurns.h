// Shows short messages one after the other. Toasts, notices and banners each have a plate, but only one plate is shown
// at a time. It is at the upper edge of the screen, or near it if something there must stay readable.
//
//     MessageTurns::Tell({plate, text, MessageTurns::News, [=] { … }}); // the function fills and shows the plate
//
// A message ends when its plate hides itself. If others wait, it ends earlier, so that many messages don't take long.
// The answer to a press also ends with the next press, unless that one is answered the same.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

#include <deque>

class Text;

// Decides the colour of a message and its background.
enum class MessageTone { Good, Bad, News };

class MessageTurns : public Component {
public:
    enum Kind {
        Answer,  // the result of what the player has just done; shown before all others
        News,    // a message that the player didn't cause
        Hint,    // news about playing, which can wait: it is only shown while no window covers the field
        Standing // a message with its own duration; it is shown whenever there is no other
    };
    struct Message {
        Ref<SceneObject> Plate;
        std::string Text;
        Kind Is = News;
        std::function<void()> Show;
        // The text was told a moment ago: it only comes again if a press has ended it since.
        bool IsRepeated = false;
    };

    // --- For how long
    // A toast is shown as long as this clip of content/animations/interface.json, at whose end it fades. Other plates
    // know their own time.
    static constexpr const char* ToastClip = "SimpleAlarm";
    static constexpr double TimeToRead = 1; // in seconds; then a message makes way for the next one, if one waits
    // A press ends an answer, as the player has read it by then; one that came without a press only after this time.
    static constexpr double TimeToNotice = 1.5;

    // --- Telling
    // Shows the message at once if no other is shown. The same message isn't put into the queue twice; if it is shown,
    // it stays for its full time again. False if the message doesn't come since it IsRepeated.
    static bool Tell(Message message);
    // Hides the plate and removes its messages from the queue.
    static void TakeBack(const Ref<SceneObject>& plate);
    // Removes a message that no longer holds, whether it is shown or waits.
    static void Forget(const std::string& text);

    static List<std::string> Waiting();   // the texts in the queue
    static Ref<SceneObject> ShownPlate(); // null if no message is shown

    static Color ColourOf(MessageTone tone);
    static const char* GroundOf(MessageTone tone); // the name of an opaque background picture

protected:
    void Step() override;

private:
    static MessageTurns& Get();
    bool IsSeen() const;
    bool IsRead() const; // whether the message has been shown for TimeToRead
    void NotePresses();
    void EndOutdated(); // hides an answer that a press has ended
    bool Add(Message message);
    bool ComesAgain(const Message& message);
    void Queue(Message message);
    void GiveWay();
    std::deque<Message>::iterator NextInTurn(); // a standing message only if no other may come; the end if none may
    void Next();
    void Fit();             // sizes the plate when its text has changed
    void KeepFree();        // moves it off what the player may want to read or press
    void ShowFight() const; // makes the background clear while somebody fights behind the message

    std::deque<Message> waiting;
    std::string pressedAway; // the text of the message that a press has ended last

    Message shown;
    // The state of the message that is shown now.
    struct Turn {
        double Since = 0;          // when it appeared, in real time
        bool IsNew = false;        // true in its first frame, whose press may have caused the message
        bool AnswersPress = false; // whether the player was pressing when it appeared
        // A press has come that ends it. It hides when the player lifts his finger, if it wasn't told again by then.
        bool IsPast = false;
        std::string Fitted;  // the text for which the plate's size was calculated
        double NextLook = 0; // when to check again whether the plate covers something, in real time
    } turn;
};
