#include "engine/pictures.h"

#include <chrono>
#include <condition_variable>
#include <deque>
#include <filesystem>
#include <fstream>
#include <sstream>
#include <thread>

#include "engine/label.h"
#include "engine/picture_file.h"
#include "engine/slip.h"

namespace {

class Workers {
public:
    Workers() {
        for (unsigned i = 0; i < std::max(1u, std::thread::hardware_concurrency()); ++i)
            std::thread([this] { work(); }).detach();
    }

    std::future<SDL_Surface*> start(std::packaged_task<SDL_Surface*()> job) {
        auto result = job.get_future();
        std::lock_guard lock(guard);
        jobs.push_back(std::move(job));
        more.notify_one();
        return result;
    }

private:
    void work() {
        for (;;) {
            std::unique_lock lock(guard);
            more.wait(lock, [this] { return !jobs.empty(); });
            auto job = std::move(jobs.front());
            jobs.pop_front();
            lock.unlock();
            job();
        }
    }

    std::mutex guard;
    std::condition_variable more;
    std::deque<std::packaged_task<SDL_Surface*()>> jobs;
};

bool ahead = false;
// Never destroyed: the graphics card is gone before it.
std::map<std::string, std::shared_ptr<Picture>>& known = *new std::map<std::string, std::shared_ptr<Picture>>;

Workers& workers() {
    static Workers& only = *new Workers;        // its threads run until the program ends
    return only;
}

SDL_Surface* decode(const std::string& path) { return readyForScreen(loadPicture(path)); }

// In design units, of every picture that the game knows of, drawn or not.
Vec2 sizeOf(const std::string& name) {
    static const std::map<std::string, Vec2> sizes = [] {
        std::ifstream made(assetPath("sizes.txt"));
        return readSizes(made);
    }();
    auto found = sizes.find(name);
    if (found != sizes.end()) return found->second;
    slip("there is no picture " + name);
    return {100, 80};
}

// Objects let show through what lies behind them.
SDL_Surface* card(const std::string& name, Vec2 size) {
    int width = static_cast<int>(size.x * PixelsPerUnit), height = static_cast<int>(size.y * PixelsPerUnit);
    SDL_Surface* card = SDL_CreateRGBSurfaceWithFormat(0, width, height, 32, SDL_PIXELFORMAT_ARGB8888);
    SDL_FillRect(card, nullptr, 0xff8798be);
    SDL_Rect inside{4, 4, width - 8, height - 8};
    bool isBackground = size.x > DesignSize.x;
    SDL_FillRect(card, &inside, isBackground ? 0xfffffaf0 : 0x60605e5a);
    if (SDL_Surface* text = renderText(name, {.size = 12, .color = {71, 85, 132}})) {
        SDL_Rect middle{std::max(6, (width - text->w) / 2), std::max(0, (height - text->h) / 2), text->w, text->h};
        SDL_SetSurfaceBlendMode(text, SDL_BLENDMODE_BLEND);
        SDL_BlitSurface(text, nullptr, card, &middle);
        SDL_FreeSurface(text);
    }
    return card;
}

}  // namespace

std::string assetPath(const std::string& file) {
    static const std::string folder = [] {
        char* base = SDL_GetBasePath();
        std::string path = std::string(base ? base : "") + "assets/";
        SDL_free(base);
        return path;
    }();
    return folder + file;
}

std::map<std::string, Vec2> readSizes(std::istream& lines) {
    std::map<std::string, Vec2> sizes;
    for (std::string line; std::getline(lines, line);) {
        std::istringstream words(line);
        std::string picture;
        Vec2 size;
        if (words >> picture >> size.x >> size.y) sizes[picture] = size;
    }
    return sizes;
}

SDL_Surface* readyForScreen(SDL_Surface* straight) {
    if (!straight) return nullptr;
    SDL_Surface* surface = SDL_ConvertSurfaceFormat(straight, SDL_PIXELFORMAT_ARGB8888, 0);
    bool seeThrough = straight->format->BytesPerPixel != 3 || SDL_HasColorKey(straight);
    SDL_FreeSurface(straight);
    if (seeThrough)
        SDL_PremultiplyAlpha(surface->w, surface->h, surface->format->format, surface->pixels, surface->pitch,
                             surface->format->format, surface->pixels, surface->pitch);
    return surface;
}

Picture::Picture(const std::string& file) : file(file) {
    std::string name = std::filesystem::path(file).stem().string();
    size = sizeOf(name);
    path = assetPath(name + ".jpg");
    if (!std::filesystem::is_regular_file(path)) path = assetPath(name + ".png");
    if (!std::filesystem::is_regular_file(path)) {
        std::fprintf(stderr, "picture missing: %s\n", file.c_str());
        path.clear();
    }
    decodeAhead();
}

Picture::~Picture() {
    if (decoding.valid()) decoded = decoding.get();
    SDL_FreeSurface(decoded);
}

void Picture::decodeAhead() {
    if (!ahead || path.empty() || decoding.valid() || decoded) return;
    decoding = workers().start(std::packaged_task<SDL_Surface*()>([path = path] { return decode(path); }));
}

const SDL_Surface* Picture::pixels() {
    if (decoding.valid()) decoded = decoding.get();
    if (!decoded && !path.empty()) decoded = decode(path);
    if (!decoded) decoded = card(file, size);
    return decoded;
}

bool Picture::isBeingDecoded() const {
    return decoding.valid() && decoding.wait_for(std::chrono::seconds(0)) != std::future_status::ready;
}

SDL_Texture* Picture::texture(SDL_Renderer& renderer) {
    while (uploadStrip(renderer)) {}
    return uploaded.whole();
}

bool Picture::uploadStrip(SDL_Renderer& renderer) {
    if (uploaded.whole()) return false;
    if (uploaded.send(renderer, *pixels())) return true;
    if (shape.empty()) keepShape();             // to decode it once more would hold up the finger that drops a tool
    SDL_FreeSurface(std::exchange(decoded, nullptr));
    return false;
}

void Picture::keepShape() {
    const SDL_Surface* surface = pixels();
    int width = static_cast<int>(size.x), height = static_cast<int>(size.y);
    shape.reserve(static_cast<size_t>(width * height));
    for (int y = 0; y < height; ++y) {
        auto row = static_cast<const Uint8*>(surface->pixels) + (height - 1 - y) * surface->h / height * surface->pitch;
        for (int x = 0; x < width; ++x)
            shape.push_back(reinterpret_cast<const Uint32*>(row)[x * surface->w / width] != 0);
    }
}

bool Picture::seenAt(Vec2 point) {
    if (shape.empty()) keepShape();
    int width = static_cast<int>(size.x), height = static_cast<int>(size.y);
    int x = static_cast<int>(std::floor(point.x)), y = static_cast<int>(std::floor(point.y));
    return x >= 0 && y >= 0 && x < width && y < height && shape[static_cast<size_t>(y * width + x)];
}

std::shared_ptr<Picture> picture(const std::string& file) {
    auto found = known.find(file);
    if (found == known.end()) found = known.emplace(file, std::make_shared<Picture>(file)).first;
    return found->second;
}

void decodePicturesAhead(bool on) { ahead = on; }

bool allPicturesReady() {
    return !ahead || std::all_of(known.begin(), known.end(), [](auto& entry) { return entry.second->isUploaded(); });
}

void uploadPictures(SDL_Renderer& renderer, double atMostSeconds) {
    auto began = std::chrono::steady_clock::now();
    auto isTimeOver = [=] {
        return std::chrono::duration<double>(std::chrono::steady_clock::now() - began).count() > atMostSeconds;
    };
    for (auto& [file, picture] : known) {
        if (picture->isBeingDecoded()) continue;
        while (picture->uploadStrip(renderer))
            if (isTimeOver()) return;
        if (isTimeOver()) return;
    }
}

void decodePicturesAgain() {
    for (auto& [file, picture] : known) picture->decodeAhead();
}

void forgetUnusedPictures() {
    std::erase_if(known, [](auto& entry) { return entry.second.use_count() == 1; });
}
