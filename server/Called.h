// Functions that features add, to be called at a certain moment. Each moment is a class of its own:
//
//     class EachNoon : public Called<EachNoon, GameServer&> {
//     public:
//         using Called::Called;
//     };
//     static const EachNoon bell(Ring); // in the file of a feature
//     EachNoon::CallAll(server);        // when the moment has come
#pragma once

#include "engine/Containers.h"

namespace Server {

template <typename Moment, typename... Arguments>
class Called {
public:
    using Function = void (*)(Arguments...);
    explicit Called(Function function) { All().Add(function); }
    // Functions of one file are called in their order there, those of different files in no fixed order.
    static void CallAll(Arguments... arguments) {
        for (const Function function : All()) function(arguments...);
    }
    // The same, but `caller` makes each call, so that it can catch what one function throws and go on with the next.
    template <typename Caller>
    static void CallAllBy(const Caller& caller, Arguments... arguments) {
        for (const Function function : All()) caller([&] { function(arguments...); });
    }

private:
    static List<Function>& All() {
        static List<Function> all;
        return all;
    }
};

} // namespace Server
