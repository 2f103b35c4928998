// What all panels that join pieces have in common. The draw window uses it to start the next synthesis after showing a
// result.
#pragma once

#include "ui/framework/UICon.h"
#include "ui/framework/UIManager.h"

class SynthesisCon_Interface {
public:
    static constexpr float AutomaticRest = 3; // seconds until the pages can be filled automatically again

    virtual ~SynthesisCon_Interface() = default;
    virtual bool CheckListCnt() const = 0;        // whether something is left to be joined
    virtual int LeftSynthesisPage() const = 0;    // how many requests are left
    virtual int GetInitSynthesisPage() const = 0; // how many requests there were at the start
    virtual void ResetSynthesisList() = 0;        // forgets what is left to be joined
    virtual void PageReset_AfterSynthesis() = 0;  // called when the player has seen the results
    // A text that says how many of the last results have a better grade.
    virtual std::string Outcome() const { return ""; }
};
