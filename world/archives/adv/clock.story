# The great clock stopped itself.
cast ren 101 レン | Ren
cast hina 102 ヒナ | Hina
cast clock 201 ゴロンボン | Gorombon
bg 5
music 10102
fade in 0.8
clock: 見るな。どうせ、いやな顔をする。 | Don't look. You will only make a face.
enter ren -170
ren: 郵便です。 | Post.
clock: わしに手紙など、来たことがない。 | I have never had a letter.
enter hina 170
hina: ねえ、時計さん。元気？ | Hello, clock. How are you?
: 歯車がひとつ、つまずいた。 | A cogwheel stumbled.
clock: ……それを聞かれたのは、はじめてだ。 | Nobody has ever asked me that.
clock: だが、いまさら止まれん！ | But I can't stop stopping now!
fade out 0.6
