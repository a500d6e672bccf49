# The proving ground's story: what no other needs yet.
tapping off
skipping off
bg color=#402860
fade in
stay=1: たたいても、すすまない。 | A tap does nothing here.
tapping on
skipping on
sound rain
sound off
stage hills
camera at=0,1.3,1 far=11 view=50 pan=12
doll ren at=3,0,0
follow ren
walk ren at=0,0,0 time=0.4 motion=win_loop
follow off
jump known switch=99003
: はじめての人だけに。 | For those who are new here.
point known
page by=Line stay=0.5: 見たことには、ならない。 | This doesn't count as seen.
unseen
fade out
