// Ground that a boss is about to hit. It is marked, redder and redder until the blow comes, and the own character can
// be told to step aside, or to go and tread out the embers that it has left.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"
#include "protocol/enums/Settings.h"

#include <functional>
#include <optional>

class Character;
class LineRenderer;
class _TextData_SKillInfo_New;

class Dangers : public Component {
public:
    static constexpr SHORTCUT_KEY Key = SHORTCUT_KEY::EMPTY_DOWN_KEY1; // for stepping aside
    static Dangers& Get();

    // What that monster has begun to do; around itself, or where the other one stands.
    void Expect(const Ref<Character>& by, const Ref<Character>& at, const _TextData_SKillInfo_New& skill);
    bool IsThreatened() const; // the own character stands where something will hit
    std::string What() const;  // is about to happen; empty when nothing is
    struct Ember {
        Int3 Tile;
        Vector3 Place;
    };
    const List<Ember>& Embers() const { return embers; } // those that have to be trodden out
    bool IsFrom(const Character& who) const;
    bool IsBossFight() const; // it has announced something lately, and hasn't fallen
    // Whether that skill carries its user onto such ground, or close to it.
    bool LeadsInto(const _TextData_SKillInfo_New& skill, const Int3& foe) const;

    // Leads him onto the nearest ground that isn't marked, where he stays until the blow has come. Then it rests for
    // some seconds, unless a boss announces his next blow before. It also rests after a press for nothing: who presses
    // without looking doesn't get away like that, but may still walk.
    void StepAside();
    bool OffersEmber() const; // on safe ground the same order leads to the nearest ember, one at a time
    float ReadyIn() const { return wayOut.ReadyIn(); } // seconds; 0 it is ready
    bool IsStandingAside() const { return isLeaving || staysOut; }
    void LetGo(); // nothing keeps him off marked ground any more
    // The player does something else: he may walk where he likes, but whatever he orders to fight still keeps him out.
    void NotePress();
    bool IsInWay(const Int3& next) const; // a step of an order to fight would lead him from safe ground onto marked one
    void StayWhereLed(); // the stick has led him: he stays there as long as there are embers or the like to go to
    bool Leads();        // a step off marked ground or to an ember; false when he is free to do else

protected:
    void Step() override;

private:
    struct Danger {
        Ref<Character> By;
        std::string Name;
        Int3 Middle;
        int Tiles = 0; // to each side; below 0 none are marked
        Int3 Light;    // beside which nobody is hit
        int LightTiles = -1;
        float Begins = 0, Strikes = 0, Ends = 0;
        Ref<LineRenderer> Edge, Inside, Safe;
    };
    // Finds out where it will hit when one stands there. Gives the seconds until then; 0 when nothing is announced.
    static float FindGround(Danger& danger, const Int3& there, const _TextData_SKillInfo_New& skill);
    static void Mark(Danger& danger);
    // A square of so many tiles to each side, or the inner part of it.
    static void Draw(const Ref<LineRenderer>& line, const Int3& middle, int tiles, float part = 1);
    bool IsMarked(const Int3& tile) const;
    // The next tile on the shortest way to one that is meant; the way leads over others only.
    std::optional<Int3> WayTo(const Int3& from, const std::function<bool(const Int3&)>& isMeant) const;
    void GoToEmber();
    bool LeadsToEmber();
    bool CanFightFromHere() const; // his foe is in reach, and the skill that comes next doesn't carry him back
    static void Clear(Danger& danger);
    bool HasPlacesToGo() const;

    // --- Each frame, in this order
    void FindEmbers();
    void NoteOwnWay(); // off marked ground, or onto it
    static bool IsOver(const Danger& danger);
    void GoOnWhenDone(bool haveAllEnded); // with what he did before he was led aside or to an ember

    List<Danger> dangers;
    List<Ember> embers;
    std::optional<Int3> sought; // the ember that he was told to tread out
    int kindled = 0;            // embers that there were
    Int3 fightBegan;            // where the boss stood then
    Ref<Character> boss;
    float lastEnds = -1000, bossEnds = -1000; // common monsters announce something, too
    // When he can be told to step aside again. Where embers want to be trodden out one after the other he needn't rest.
    class WayOut {
    public:
        float ReadyIn() const;
        void Use(bool mustRest);   // to get away from a blow
        void Waste(bool mustRest); // a press for nothing
        void NoteBlow();           // of a boss, announced: whoever has got away from the last one can do so again

    private:
        float readyAt = 0, lastWasted = -1000; // game time
        int wasted = 0;                        // presses in a row
        bool hasAnswered = false;              // a blow, with the last press
    };
    WayOut wayOut;
    // Why he keeps off marked ground: he was told to step aside; he has left it by himself, and doesn't go back for his
    // foe before the blow has come; or the stick has led him, see StayWhereLed. The latter two only hold up a fight.
    bool isLeaving = false, staysOut = false, staysThere = false;
    bool wasThreatened = false, hasToldHunter = false;
};
