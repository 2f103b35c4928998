// What the draw window asks of a panel that joins materials: how much is left to be sent.
#pragma once

#include "ui/framework/UICon.h"
#include "ui/framework/UIManager.h"

class SynthesisCon_Interface {
public:
    virtual ~SynthesisCon_Interface() = default;
    virtual bool CheckListCnt() const = 0;             // something is left
    virtual int LeftSynthesisPage() const = 0;         // requests that are left,
    virtual int GetInitSynthesisPage() const = 0;      // and that there were
    virtual void ResetSynthesisList() = 0;             // forgets what is left
    virtual void PageReset_AfterSynthesis() = 0;       // the results have been seen
    virtual std::string Outcome() const { return ""; } // how many of the last results are of a better grade

    // The panel of a window; none while there is no such window.
    static SynthesisCon_Interface* Of(enum_UICon kind) {
        const auto window = UIManager::instance->Find<UICon>(kind);
        if (!window) return nullptr;
        for (const Ref<Component>& part : window->Object().GetComponentsInChildren<Component>(true))
            if (auto* panel = dynamic_cast<SynthesisCon_Interface*>(part.Get())) return panel;
        return nullptr;
    }
};
