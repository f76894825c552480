/*
 * Binds the controls of the settings page to values kept in Settings under a key each. When the
 * page opens, a control only shows its stored value; a tap stores the new one and passes it to the
 * control's apply function. The layer keeps no copy of its own. Two buttons lead to the feedback
 * page or close the module.
 */
#include "shell/setting/CSystemSettingLayer.h"

#include "core/modules/PipeManager.h"
#include "core/platform/MusicManager.h"
#include "engine/services/Settings.h"
#include "shell/setting/CSettingModuleFacade.h"

bool CSystemSettingLayer::init() {
    if (!Screen::init() || !load("SystemSettingUI.json")) return false;

    // The handlers below capture this reference and outlive init, which works because it refers to
    // the shared instance and not to a local.
    MusicManager& music = MusicManager::getInstance();
    // This switch has nothing to apply at once; its value is only stored.
    bindSwitch("dec_check", "dec", [](bool) {});
    bindSwitch("music_check", "music", [&music](bool on) {
        if (on)
            music.playBackgroundMusic(MusicManager::MainMusic, true, false);
        else
            music.stopBackgroundMusic(true);
    });
    bindSwitch("effect_check", "effect", [&music](bool on) {
        if (on)
            music.resumeAllEffects();
        else
            music.pauseAllEffects();
    });
    bindVolume("music_slider", "musicVolume",
               [&music](float volume) { music.setMyBackgroundMusicVolume(volume); });
    bindVolume("audio_slider", "effectVolume",
               [&music](float volume) { music.setMyEffectMusicVolume(volume); });

    onTap("btn_right", [] {});  // this page's own tab
    onTap("btn_left", [this] { notify(SettingNote::ShowFeedback); });
    onTap("btn_back", [this] {
        removeFromParent();
        PipeManager::getInstance().removeModule(ModuleId::Setting);
    });
    return true;
}

// A widget missing from the layout is skipped. apply runs only on a tap, not while the page is
// being built.
void CSystemSettingLayer::bindSwitch(const char* widget, const std::string& key,
                                     std::function<void(bool)> apply) {
    const auto image = find<engine::ImageView>(widget);
    if (!image) return;
    const auto showState = [](engine::ImageView& shown, bool on) {
        shown.loadFrame(on ? "check_s_icon.png" : "check_n_icon.png");
    };
    showState(*image, engine::Settings::instance().getBool(key));
    // The handler works on the sender and does not capture image, since a shared pointer held in
    // the widget's own handler could keep the widget alive.
    feature::onQuietTap(image, [key, apply = std::move(apply), showState](engine::Widget& sender) {
        engine::Settings& settings = engine::Settings::instance();
        // The new state is the opposite of the stored one, read at the tap, so picture and store
        // cannot drift apart.
        const bool on = !settings.getBool(key);
        showState(static_cast<engine::ImageView&>(sender), on);
        settings.set(key, on);
        settings.flush();
        apply(on);
    });
}

void CSystemSettingLayer::bindVolume(const char* widget, const std::string& key,
                                     std::function<void(float)> apply) {
    const auto slider = find<engine::Slider>(widget);
    if (!slider) return;
    // Volumes are stored as fractions and shown in percent: a stored 0.5 puts the slider at 50,
    // and 50 is stored as 0.5 again.
    slider->setPercent(static_cast<int>(engine::Settings::instance().getFloat(key) * 100));
    // The volume changes when the finger is lifted, not while it moves.
    feature::onQuietTap(slider, [key, apply = std::move(apply)](engine::Widget& sender) {
        const float volume = static_cast<engine::Slider&>(sender).percent() / 100.0f;
        apply(volume);
        engine::Settings::instance().set(key, volume);
        engine::Settings::instance().flush();
    });
}
