#include "engine/Ref.h"

#include <cxxabi.h>

void ThrowMissingReference(const char* type, const RefAnchor* anchor) {
    int status = 0;
    std::unique_ptr<char, decltype(&std::free)> name(abi::__cxa_demangle(type, nullptr, nullptr, &status), &std::free);
    throw MissingReference(std::string("Use of a reference to none: ") + (status == 0 ? name.get() : type) +
                           (anchor ? ", whose object is destroyed" : ", which was never filled"));
}

void ReleaseAnchor(RefAnchor* anchor) {
    if (--anchor->Holders == 0) delete anchor;
}

Referable::Referable() : anchor(new RefAnchor{this, 1, false}) {}

Referable::~Referable() {
    MarkDestroyed();
    ReleaseAnchor(anchor);
}

void Referable::MarkDestroyed() {
    anchor->Destroyed = true;
    anchor->Object = nullptr;
}
