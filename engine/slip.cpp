#include "engine/slip.h"

#include <cstdio>
#include <stdexcept>

static std::string place;
static int throwing = 0;

void slip(const std::string& what) {
    std::string sentence = place.empty() ? what : place + ": " + what;
    if (throwing) throw std::logic_error(sentence);
    std::fprintf(stderr, "%s\n", sentence.c_str());
}

void nameSlipsAfter(const std::string& scene) { place = scene; }

SlipsThrow::SlipsThrow() { ++throwing; }
SlipsThrow::~SlipsThrow() { --throwing; }
