// Shows the hits that a character takes, each at its moment: pushes the body, lets the character react, and shows the
// damage over its head. Quick hits overlap; only the push starts anew.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"

class Character;
class Clickable;
class _TextData_AttackInfo;

class SimpleShaker : public Component {
public:
    struct ShakerData {
        Vector3 _AddPos;        // moves the number
        std::string _TextColor; // "#RRGGBB"
    };

    enum Report { ReportNothing = 0, ReportNumber = 1, ReportMiss = 2 }; // what shows over its head

    // A hit that the character takes.
    struct Impact {
        float Wait = 0; // seconds until it lands
        std::string Sound;
        Report Tells = ReportNothing;
        uint32_t Damage = 0; // a DamageDetail, as those of the further hits
        int Life = -1;       // what an NPC has left, in per cent; -1: nobody has told
        Ref<Clickable> Attacker;
        bool IsCritical = false;
        bool HasExtraEffect = false;                      // besides that of the blow
        List<uint32_t> More;                              // what further hits do
        float MoreWait = 0.1f;                            // seconds between them
        const _TextData_AttackInfo* AttackInfo = nullptr; // how such a blow looks; null for skills and effects
        std::optional<ShakerData> Style;                  // of its number, where that isn't the usual one
    };
    void ShakeMe(const Impact& hit);
    void ShakeMe_On_Miss_NotPlayer(const Impact& hit);                    // without a push and a number
    void WriteMessage(const List<std::string>& Messages, float EachTime); // over the own character
    void StopAllAct(); // only puts the body back: hits on their way end when it is hidden
    void Reset();      // the body rests again

    Vector3 Origincpos; // where the body rests
    Ref<Character> myChar;
    float fAmount = 0.025f, fDuration = 0.09f, ffreq = 0.015f; // of a push: its width, its length and its steps
    float _AddDamageWaitTime = 0.1f;
    bool UseNomalizedWaitTime = false; // the time above and the step below hold for further hits
    Vector3 AddDamageDistance{0, 0.3f, 0};
    bool isPlaying = false; // from a hit until a push is over; hits without an attacker don't push

protected:
    void Started() override;
    void Disabled() override { StopAllAct(); }

private:
    Routine Shake(float wait, bool hasAttacker);
    Routine Land(Impact hit);
    Routine ShowDamage(Impact hit);
    Routine Write(List<std::string> messages, float each);

    float fShakeLeft = 0;
    RunningRoutine ShakeRoutine;
};
